using Microsoft.CodeAnalysis.Text;

namespace Tilewind.Formats.Generators.Tables;

/// <summary>Cuts a schema file into words and signs and hands each one the comment that belongs to it.</summary>
internal sealed class SchemaLexer(string path, SourceText source)
{
    private const string Signs = "{}()[]:;,=";

    private readonly List<SchemaToken> _tokens = [];
    private readonly List<string> _commentLines = [];

    public static List<SchemaToken> Read(string path, SourceText source)
    {
        var lexer = new SchemaLexer(path, source);
        foreach (TextLine line in source.Lines)
            lexer.ReadLine(line);

        lexer.Add("", new TextSpan(source.Length, 0), "");
        return lexer._tokens;
    }

    private void ReadLine(TextLine line)
    {
        string text = line.ToString();
        int commentStart = text.IndexOf("//", System.StringComparison.Ordinal);
        string comment = commentStart < 0 ? "" : text.Substring(commentStart).TrimStart('/').Trim();
        int end = commentStart < 0 ? text.Length : commentStart;
        List<TextSpan> words = FindWords(text, end).ToList();

        if (words.Count == 0)
        {
            if (comment.Length > 0)
                _commentLines.Add(comment);
            else
                _commentLines.Clear();
            return;
        }

        for (int i = 0; i < words.Count; i++)
        {
            string word = text.Substring(words[i].Start, words[i].Length);
            bool isLast = i == words.Count - 1;
            Add(word, new TextSpan(line.Start + words[i].Start, words[i].Length), isLast ? comment : "");
        }
    }

    private IEnumerable<TextSpan> FindWords(string text, int end)
    {
        int position = 0;
        while (position < end)
        {
            int start = position++;
            if (char.IsWhiteSpace(text[start]))
                continue;

            if (text[start] == '"')
            {
                while (position < end && text[position++] != '"') { }
            }
            else if (Signs.IndexOf(text[start]) < 0)
            {
                while (position < end && !char.IsWhiteSpace(text[position]) && Signs.IndexOf(text[position]) < 0)
                    position++;
            }

            yield return TextSpan.FromBounds(start, position);
        }
    }

    private void Add(string word, TextSpan span, string commentBeside)
    {
        var place = new Place(path, span, source.Lines.GetLinePositionSpan(span));
        _tokens.Add(new SchemaToken(word, place, string.Join(" ", _commentLines), commentBeside));
        _commentLines.Clear();
    }
}
