namespace Tilewind.Formats.Generators.Tables;

/// <summary>Reads the declarations of one schema file.</summary>
internal sealed class SchemaParser(List<SchemaToken> tokens, SchemaFile file)
{
    private int _position;

    private SchemaToken Next => tokens[_position];

    public void Read()
    {
        while (Next.Text.Length > 0)
            ReadDeclaration();
    }

    private void ReadDeclaration()
    {
        SchemaToken word = Take();
        switch (word.Text)
        {
            case "table":
                ReadTable(word.CommentAbove);
                break;
            case "root_type":
                file.Roots.Add(TakeName("the table that a file consists of"));
                Expect(";");
                break;
            case "namespace" or "attribute":
                Take();
                Expect(";");
                break;
            default:
                throw new SchemaException(word.Place, $"Expected a table, not '{word.Text}'");
        }
    }

    private void ReadTable(string comment)
    {
        SchemaToken name = TakeName("the name of the table");
        var table = new TableDefinition(name.Text, name.Place) { Comment = comment };
        file.Tables.Add(table);

        foreach ((SchemaToken attribute, _) in ReadAttributes())
        {
            switch (attribute.Text)
            {
                case "config":
                    table.IsConfig = true;
                    break;
                case "listed":
                    table.IsListed = true;
                    break;
                default:
                    throw new SchemaException(attribute.Place, $"A table cannot be '{attribute.Text}', only config or listed");
            }
        }

        Expect("{");
        while (Next.Text != "}")
            ReadField(table);
        Take();
    }

    private void ReadField(TableDefinition table)
    {
        SchemaToken name = TakeName("the name of a field or '}'");
        Expect(":");
        bool isList = TakeIf("[");
        string type = TakeName($"the type of '{name.Text}'").Text;
        if (isList)
            Expect("]");

        var field = new FieldDefinition(name.Text, table.SlotCount++, type, isList, name.Place);
        bool isRemoved = false;
        foreach ((SchemaToken attribute, string value) in ReadAttributes())
        {
            switch (attribute.Text)
            {
                case "key":
                    field.IsKey = true;
                    break;
                case "apart":
                    field.IsApart = true;
                    break;
                case "deprecated":
                    isRemoved = true;
                    break;
                case "row_of":
                    field.RowOf = value;
                    break;
                case "text":
                    field.RowOf = "TextConfig";
                    break;
                case "sprite":
                    field.RowOf = "SpriteToAtlasConfig";
                    break;
                case "level":
                    field.RowOf = "ProgressionLevelConfig";
                    break;
                default:
                    throw new SchemaException(
                        attribute.Place,
                        $"A field cannot be '{attribute.Text}', only key, apart, deprecated, text, sprite, level or row_of");
            }
        }

        SchemaToken end = Expect(";");
        field.Comment = end.CommentBeside.Length > 0 ? end.CommentBeside : name.CommentAbove;
        if (!isRemoved)
            table.Fields.Add(field);
    }

    private List<(SchemaToken Name, string Value)> ReadAttributes()
    {
        var attributes = new List<(SchemaToken, string)>();
        if (!TakeIf("("))
            return attributes;

        do
            attributes.Add((TakeName("an attribute"), TakeIf(":") ? Take().Text.Trim('"') : ""));
        while (TakeIf(","));

        Expect(")");
        return attributes;
    }

    private SchemaToken Take() => tokens[_position < tokens.Count - 1 ? _position++ : _position];

    private bool TakeIf(string text)
    {
        if (Next.Text != text)
            return false;

        Take();
        return true;
    }

    private SchemaToken Expect(string text)
    {
        SchemaToken token = Take();
        return token.Text == text ? token : throw Unexpected(token, $"'{text}'");
    }

    private SchemaToken TakeName(string what)
    {
        SchemaToken token = Take();
        return token.IsName ? token : throw Unexpected(token, what);
    }

    private static SchemaException Unexpected(SchemaToken token, string expected) =>
        new(token.Place, $"Expected {expected}, not {(token.Text.Length == 0 ? "the end of the file" : $"'{token.Text}'")}");
}
