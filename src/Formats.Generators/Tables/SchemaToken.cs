namespace Tilewind.Formats.Generators.Tables;

/// <summary>One word or sign of a schema file. The text of the last one is empty.</summary>
internal readonly struct SchemaToken(string text, Place place, string commentAbove, string commentBeside)
{
    public string Text { get; } = text;

    public Place Place { get; } = place;

    /// <summary>The comment lines that end right above this word.</summary>
    public string CommentAbove { get; } = commentAbove;

    /// <summary>The comment that follows this word on its own line.</summary>
    public string CommentBeside { get; } = commentBeside;

    public bool IsName => Text.Length > 0 && (char.IsLetter(Text[0]) || Text[0] == '_');
}
