using System.Text.RegularExpressions;
using FBConfig;
using Tilewind.App.Languages;
using Tilewind.Core;
using Tilewind.LocalServer;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Proofreading;

/// <summary>All texts of the game in all languages. It traces what a label shows in English back to its id.</summary>
/// <remarks>Many labels are given a finished string, so the id and the arguments have to be read from that string.</remarks>
internal sealed partial class Phrasebook
{
    public const string English = "EN";

    private static readonly Dictionary<string, string> s_longestCountdown = new() { ["0"] = "23", ["1"] = "59" };

    private readonly Dictionary<string, Dictionary<string, string>> _textsByLanguage = [];
    private readonly ILookup<string, string> _idsByText;
    private readonly Dictionary<string, string[]> _groupsById = [];

    /// <summary>The English texts with placeholders, each split at them; the longest wording comes first.</summary>
    private readonly List<(string Id, string[] Parts)> _formats;

    public Phrasebook(ServerTables tables)
    {
        foreach (string language in Languages)
        {
            _textsByLanguage[language] = tables.Open<TextConfigDict>(LanguageHelper.GetTextConfigName(language))!.Value
                .UnPack().Values!.ToDictionary(static row => row.Uid!, static row => Util.BreakLines(row.Text ?? ""));
        }

        Dictionary<string, string> english = _textsByLanguage[English];
        _idsByText = english.ToLookup(static text => text.Value, static text => text.Key);
        _formats =
        [
            .. english.Select(static text => (text.Key, Parts: Placeholder().Split(text.Value)))
                .Where(static format => format.Parts.Length > 1 && format.Parts is not ["", _, ""])
                .OrderByDescending(static format => format.Parts.Sum(static part => part.Length)),
        ];
        foreach (Regex group in TextGroups.Patterns.Select(static pattern => new Regex($"^({pattern})$")))
        {
            string[] ids = [.. Ids.Where(id => group.IsMatch(id))];
            Array.ForEach(ids, id => _groupsById[id] = ids);
        }
    }

    public static IEnumerable<string> Languages => LanguageHelper.GetQPLanguages().Values;

    public IEnumerable<string> Ids => _textsByLanguage[English].Keys;

    /// <summary>Returns the text that a label shows, or null if it is none of the game's, such as a name or a number.</summary>
    public Phrase? Recognise(UiText label) => RecogniseAll(label).FirstOrDefault();

    /// <summary>Returns every text that a label may show. Several read alike in English, and not each label has an id.</summary>
    public IEnumerable<Phrase> RecogniseAll(UiText label)
    {
        if (label.SceneObject.Get<LocalizedTextPro>()?.TextId is { } id
            && _textsByLanguage[English].TryGetValue(id, out string? format)
            && ReadArguments(label.Text, Placeholder().Split(format)) is { } arguments)
        {
            return [new Phrase(id, arguments)];
        }

        return Recognise(label.Text) is { } phrase
            ? _idsByText[_textsByLanguage[English][phrase.Id]].Select(alike => phrase with { Id = alike })
            : [];
    }

    public Phrase? Recognise(string shown)
    {
        if (!shown.Any(char.IsLetter))
            return null;

        if (_idsByText[shown].FirstOrDefault() is { } plain)
            return new Phrase(plain, []);

        foreach ((string id, string[] parts) in _formats)
        {
            if (ReadArguments(shown, parts) is { } arguments)
                return new Phrase(id, arguments);
        }

        return null;
    }

    /// <summary>Returns the phrase and all that can take its place on the same label.</summary>
    /// <remarks>A countdown is followed by its longest one.</remarks>
    public IEnumerable<Phrase> GroupOf(Phrase phrase)
    {
        if (!_groupsById.TryGetValue(phrase.Id, out string[]? ids))
            return [phrase];

        Dictionary<string, string> arguments = TextGroups.IsCountdown(phrase.Id) ? s_longestCountdown : phrase.Arguments;
        return ids.Select(id => new Phrase(id, arguments));
    }

    /// <summary>Arguments that are texts of the game are translated too. A placeholder without an argument stays.</summary>
    public string Translate(Phrase phrase, string language) => Placeholder().Replace(
        _textsByLanguage[language][phrase.Id],
        place => !phrase.Arguments.TryGetValue(place.Groups[1].Value, out string? argument) ? place.Value
            : place.Value.Split(':') is [_, var forms] ? new PluralFormat(language).Format(forms[..^1], argument, formatProvider: null)
            : argument.Any(char.IsLetter) && Recognise(argument) is { } inner ? Translate(inner, language)
            : argument);

    /// <param name="shown">A finished string.</param>
    /// <param name="parts">A format's wording, alternating with the numbers of its placeholders.</param>
    /// <returns>Null if the string does not follow the format.</returns>
    private Dictionary<string, string>? ReadArguments(string shown, string[] parts)
    {
        if (!shown.StartsWith(parts[0], StringComparison.Ordinal) || !shown.EndsWith(parts[^1], StringComparison.Ordinal))
            return null;

        Dictionary<string, string> arguments = [];
        int start = parts[0].Length;
        for (int i = 1; i < parts.Length; i += 2)
        {
            string following = parts[i + 1];
            bool isLast = i + 2 == parts.Length;
            int end = isLast ? shown.Length - following.Length : shown.IndexOf(following, start, StringComparison.Ordinal);
            if (end <= start)
                return null;

            // The forms of a word follow the number that they depend on.
            arguments.TryAdd(parts[i], shown[start..end]);
            start = end + following.Length;
        }

        // "{0}h {1}m" must not pass for any sentence that has those letters in it.
        const int leastLetters = 4;
        bool isVague = parts.Sum(static part => part.Count(char.IsLetter)) < leastLetters;
        bool hasUnknownWords = arguments.Values.Any(argument => argument.Any(char.IsLetter) && !_idsByText.Contains(argument));
        return start == shown.Length && !(isVague && hasUnknownWords) ? arguments : null;
    }

    [GeneratedRegex(@"\{(\d+)[^}]*\}")]
    private static partial Regex Placeholder();
}
