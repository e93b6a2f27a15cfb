using System.Text;

namespace Engine.Text;

/// <summary>Decides where a line may break: after spaces and hyphens, and between Chinese or Japanese characters.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；？！」』）］｝〉》】〕”’…ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ!%),.:;?]}";

    private const string PhraseMarks = "、。，．：；？！」』）］｝〉》】〕…";

    /// <summary>These hiragana begin a word.</summary>
    private const string Honorifics = "おご";

    private const string NeverLast = "「『（［｛〈《【〔“‘([{";

    /// <summary>Whether this is a full-width character, of a script that needs no spaces between words.</summary>
    public static bool IsWide(int letter) => letter
        is (>= 0x2e80 and <= 0x9fff)
        or (>= 0xf900 and <= 0xfaff)
        or (>= 0xff00 and <= 0xff60)
        or (>= 0x20000 and <= 0x3ffff);

    public static bool IsAllowed(Rune before, Rune after)
    {
        if (Rune.IsWhiteSpace(after))
            return false;

        if (Rune.IsWhiteSpace(before))
            return before.Value != 0xa0;

        if (before.Value == '-')
            return Rune.IsLetter(after);

        if (!IsWide(before.Value) && !IsWide(after.Value))
            return false;

        return !Contains(NeverFirst, after) && !Contains(NeverLast, before);
    }

    /// <summary>
    /// Whether a phrase ends at an allowed break. Japanese phrases end in hiragana and begin in another script; in other
    /// languages every word counts.
    /// </summary>
    public static bool EndsPhrase(Rune before, Rune after)
    {
        if (!IsWide(before.Value))
            return !IsWide(after.Value) || Rune.IsWhiteSpace(before);

        if (IsHiragana(before))
            return !IsHiragana(after) && !Contains(Honorifics, before);

        return Contains(PhraseMarks, before);
    }

    private static bool IsHiragana(Rune letter) => letter.Value is >= 0x3041 and <= 0x309f;

    private static bool Contains(string letters, Rune letter) => letter.IsBmp && letters.Contains((char)letter.Value);
}
