using System.Numerics;
using System.Text.RegularExpressions;
using Tilewind.App.Languages;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Effects;

namespace Tilewind.DevTools.Proofreading;

/// <summary>Finds the texts that are missing or don't fit their labels, in all languages.</summary>
/// <remarks>
/// Each label is given its text in one language after the other, is laid out, and gets its own text back before the next frame.
/// Names and other strings that are not texts of the game are left out, and so is a game that does not run in English.
/// </remarks>
internal sealed partial class LayoutReport(Phrasebook phrasebook)
{
    private const int NamedObjects = 3;

    /// <summary>Stands for the names that notifications take.</summary>
    private const string LongEventName = "Golden Tickets";

    private readonly HashSet<(string Place, string Text)> _checked = [];
    private readonly HashSet<(string Place, string FirstId)> _checkedGroups = [];
    private readonly SortedDictionary<string, string> _faults = new(StringComparer.Ordinal);

    /// <summary>One line for each text id, language and label that has a fault.</summary>
    public IReadOnlyCollection<string> Lines => _faults.Values;

    /// <summary>Checks every active label whose text it has not checked at that place before.</summary>
    public void CheckLabels()
    {
        if (LanguageHelper.GetISOCodeFromSystemLanguageEx() != Phrasebook.English)
            return;

        foreach (UiText label in Sight.Labels().ToList())
        {
            string place = PlaceOf(label);
            if (!_checked.Add((place, label.Text)))
                continue;

            if (TextId().IsMatch(label.Text))
                Add(label.Text, Phrasebook.English, place, "shows its id");
            else if (phrasebook.RecogniseAll(label).ToList() is [var phrase, .. var alike])
                Check(label, place, [.. WithNewGroup(place, phrase), .. alike]);
        }
    }

    /// <summary>Checks that every text, whether it shows or not, is translated and has a glyph for each letter.</summary>
    public void CheckAllTexts()
    {
        const string place = "the table";
        var layout = new TextLayout();
        var format = new TextFormat { Wraps = false, FindSprite = TextSprites.Find };
        foreach (Phrase phrase in phrasebook.Ids.Select(static id => new Phrase(id, [])))
        {
            if (Notification().Match(phrase.Id) is { Success: true } part)
                CheckNotification(phrase, isTitle: part.Groups[1].Value == "TITLE");

            string english = phrasebook.Translate(phrase, Phrasebook.English);
            foreach (string language in Phrasebook.Languages)
            {
                string text = phrasebook.Translate(phrase, language);
                layout.Arrange(text, format, default);
                if (layout.FindFaults().HasFlag(TextFaults.MissingGlyph))
                    Add(phrase.Id, language, place, $"{TextFaults.MissingGlyph}: {text}");
                else if (language != Phrasebook.English && text == english && Sentence().IsMatch(text))
                    Add(phrase.Id, language, place, $"is not translated: {text}");
            }
        }
    }

    /// <summary>Checks a text that the system shows, in the smallest box that a common desktop has for it.</summary>
    private void CheckNotification(Phrase phrase, bool isTitle)
    {
        const float size = 14;
        const float width = 300;
        const int messageLines = 2;
        var named = new Phrase(phrase.Id, new Dictionary<string, string> { ["0"] = LongEventName });
        var layout = new TextLayout();
        var format = new TextFormat { Size = size };
        foreach (string language in Phrasebook.Languages)
        {
            string text = phrasebook.Translate(named, language);
            layout.Arrange(text, format, new Rect(0, 0, width, float.MaxValue));
            if (layout.Lines.Length > (isTitle ? 1 : messageLines))
                Add(phrase.Id, language, "a notification", $"{TextFaults.Cut} after {width / size:0} em: {text}");
        }
    }

    /// <summary>Names a label by its template and the nearest objects above it.</summary>
    private static string PlaceOf(UiText label)
    {
        string[] path = Sight.PathOf(label.Transform).Split('/');
        return $"{Sight.ViewOf(label) ?? path[0]}: {string.Join('/', path.TakeLast(NamedObjects))}";
    }

    /// <summary>Returns the nearest picture that the label's text lies on, such as its button or its panel, or null.</summary>
    private static UiRect? FindPlate(UiText label)
    {
        for (Transform? above = label.Transform.Parent; above is not null; above = above.Parent)
        {
            if (above.SceneObject.Get<UiImage>() is { Sprite: not null } plate && LiesWithin(label, plate.Rect))
                return plate.Rect;
        }

        return null;
    }

    private static bool LiesWithin(UiText label, UiRect plate)
    {
        Rect text = label.Layout.Bounds;
        Vector2[] ends = [new(text.X, text.Center.Y), new(text.XMax, text.Center.Y)];
        return ends.All(end => plate.ContainsScreenPoint(label.Rect.ToScreen(end)));
    }

    private static void Show(UiText label, string text)
    {
        label.Text = text;
        label.SceneObject.GetInParents<DynamicFloatingTextEffect>()?.FitWidth();
        LayoutRunner.Current.Run();
    }

    /// <summary>Returns a text with those that take turns with it, unless they have been checked at that place.</summary>
    private IEnumerable<Phrase> WithNewGroup(string place, Phrase shown) =>
        _checkedGroups.Add((place, phrasebook.GroupOf(shown).First().Id)) ? phrasebook.GroupOf(shown) : [shown];

    private void Check(UiText label, string place, List<Phrase> phrases)
    {
        string own = label.Text;
        UiRect? plate = FindPlate(label);
        foreach (Phrase phrase in phrases)
        {
            foreach (string language in Phrasebook.Languages)
            {
                Show(label, phrasebook.Translate(phrase, language));
                TextFaults faults = label.Layout.FindFaults();
                if (plate is not null && !LiesWithin(label, plate))
                    faults |= TextFaults.LeavesBox;

                // A text of a fixed size, as in the chat, has its box measured by its owner, but no more than a given width.
                if (!label.SizesItself)
                    faults &= TextFaults.SplitWord;

                if (faults == TextFaults.None)
                    continue;

                string size = $"{label.ShownSize / label.LargestSize * 100:0} % of {label.LargestSize:0}";
                string box = $"{label.Rect.Size.X:0}x{label.Rect.Size.Y:0}";
                Add(phrase.Id, language, place, $"{faults} at {size} in {box}: {label.Text}");
            }
        }

        Show(label, own);
    }

    private void Add(string id, string language, string place, string fault)
    {
        string subject = $"{place} | {id} | {language}";
        _faults.TryAdd(subject, $"{subject} | {fault.ReplaceLineEndings(@"\n")}");
    }

    [GeneratedRegex(@"NOTIFICATION_(?!PROMPT)\w*(TITLE|MESSAGE|BODY)|COMPETITION_NOTIF_")]
    private static partial Regex Notification();

    [GeneratedRegex("^[A-Z]{2,}(_[A-Z0-9]+)+$")]
    private static partial Regex TextId();

    /// <summary>Names and single words may well be the same in two languages; two plain words in a row are not.</summary>
    [GeneratedRegex(@"(^| )[a-z]{2,} [a-z]{2,}")]
    private static partial Regex Sentence();
}
