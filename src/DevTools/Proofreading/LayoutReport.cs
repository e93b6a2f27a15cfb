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
            else if (phrasebook.Recognise(label) is { } phrase)
                Check(label, place, phrase);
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

    private void Check(UiText label, string place, Phrase shown)
    {
        // A text of a fixed size, as in a speech bubble, has its box measured by its owner.
        if (!label.SizesItself)
            return;

        string own = label.Text;
        UiRect? plate = FindPlate(label);
        bool isNewGroup = _checkedGroups.Add((place, phrasebook.GroupOf(shown).First().Id));
        foreach (Phrase phrase in isNewGroup ? phrasebook.GroupOf(shown) : [shown])
        {
            foreach (string language in Phrasebook.Languages)
            {
                Show(label, phrasebook.Translate(phrase, language));
                TextFaults faults = label.Layout.FindFaults();
                if (plate is not null && !LiesWithin(label, plate))
                    faults |= TextFaults.LeavesBox;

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

    [GeneratedRegex("^[A-Z]{2,}(_[A-Z0-9]+)+$")]
    private static partial Regex TextId();

    /// <summary>Names and single words may well be the same in two languages; two plain words in a row are not.</summary>
    [GeneratedRegex(@"(^| )[a-z]{2,} [a-z]{2,}")]
    private static partial Regex Sentence();
}
