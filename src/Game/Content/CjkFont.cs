using Tilewind.App.Languages;

namespace Tilewind.Content;

/// <summary>
/// Chinese, Japanese and Korean letters. They share many signs but draw them differently, so the player's script comes first.
/// </summary>
public static class CjkFont
{
    public const string Name = "Fonts & Materials/CJKFont_Static";

    /// <summary>The font names by script, in the order used for languages that have none of these scripts.</summary>
    public static readonly IReadOnlyList<string> Scripts = ["japanese", "chinese", "korean"];

    private static readonly ProcessValue<(string Code, Font? Font)> s_current = new(("", null));

    /// <summary>The font for the player's language; null when the program has none of its parts.</summary>
    public static Font? Current
    {
        get
        {
            string code = LanguageHelper.GetISOCodeFromSystemLanguageEx();
            if (s_current.Value.Code != code)
                s_current.Value = (code, Make(code));

            return s_current.Value.Font;
        }
    }

    /// <summary>Combines fonts into one. The first font that has a glyph draws it.</summary>
    public static Font? Join(string name, IReadOnlyList<Font> fonts)
    {
        if (fonts.Count == 0)
            return null;

        var joined = new Font(name, fonts[0].Face);
        foreach (Font further in fonts.Skip(1))
            joined.AddFallback(further);

        return joined;
    }

    private static Font? Make(string code)
    {
        string first = code switch
        {
            "ZHS" => "chinese",
            "KO" => "korean",
            _ => "japanese",
        };
        return Join(Name, [.. Scripts.OrderBy(script => script != first).Select(Fonts.Find).OfType<Font>()]);
    }
}
