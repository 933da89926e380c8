export const SAMPLE_MARKDOWN = `
# Heading1
## Heading2
### Heading3
#### Heading4
##### Heading5
###### Heading6

Lorem ipsum dolor sit amet, consectetur adipiscing elit. Curabitur at [Quorvel](https://www.quorvel.com) sed nisl vitae arcu **gravida fermentum** in non dui.

- **This text is bold** -- *and this text is italic*
- Aliquam tincidunt mauris eu risus
- Vestibulum auctor dapibus neque
- Nunc dignissim risus id metus

Pellentesque habitant morbi tristique senectus et netus et malesuada fames ac turpis egestas. *Vivamus elementum semper nisi.*

1. Praesent dapibus neque id cursus
2. **Bold text** *italic text*
3. Cras ornare tristique elit
4. Vivamus vestibulum nulla nec ante

Phasellus ultrices nulla quis nibh.

| Column 1 | Column 2 | Column 3 |
| --- | --- | --- |
| Cell 1.1 | Cell 1.2 | Cell 1.3 |
| Cell 2.1 | Cell 2.2 | Cell 2.3 |

Sed ut perspiciatis unde omnis iste natus error sit *voluptatem* accusantium doloremque laudantium, totam rem aperiam, eaque ipsa quae ab illo inventore veritatis et quasi **architecto beatae** vitae dicta sunt explicabo. Nemo enim ipsam voluptatem quia voluptas sit aspernatur aut odit aut fugit, sed quia consequuntur magni dolores eos qui ratione voluptatem sequi nesciunt. Neque porro quisquam est, qui dolorem ipsum quia dolor sit amet, sed quia non numquam eius modi tempora incidunt ut labore et dolore magnam aliquam quaerat voluptatem.

## Quis autem vel eum

At vero eos et accusamus et iusto odio dignissimos ducimus qui blanditiis praesentium voluptatum deleniti atque corrupti quos dolores et quas molestias excepturi sint occaecati cupiditate non provident.

Similique sunt in culpa qui officia deserunt mollitia animi, id est laborum et dolorum fuga. Et harum quidem rerum facilis est et expedita distinctio. Ut enim ad minima veniam, quis nostrum exercitationem ullam corporis suscipit laboriosam, nisi ut aliquid ex ea commodi consequatur.

Nam libero tempore, cum soluta nobis est eligendi optio cumque nihil impedit quo minus id quod **maxime placeat** facere possimus, omnis voluptas assumenda est, omnis dolor repellendus. Temporibus quibusdam et aut officiis debitis aut rerum necessitatibus saepe eveniet ut et voluptates sint et molestiae non recusandae. Itaque earum rerum hic tenetur a sapiente delectus, ut aut reiciendis voluptatibus maiores alias consequatur aut perferendis doloribus asperiores repellat.
`;
