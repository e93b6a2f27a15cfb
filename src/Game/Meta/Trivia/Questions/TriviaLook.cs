/*
 * Lays out the question screen, the answer screen and the pinned bar, and fills the authored
 * fields of their components. Callers use the extension methods; the private helpers make the
 * cards and the roots that hold them. Each screen gets two inactive card templates, with and
 * without a picture, which TriviaCard.Create later copies under the card root. Positions count
 * from the centre of the parent with Y upwards, and the sizes depend on one another, so a changed
 * height has to be checked against its neighbours.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Builds the parts that the daily question and the question of a challenge have in common.</summary>
internal static class TriviaLook
{
    public const float Width = 832;

    /// <summary>The height of the question screen and of the answer screen.</summary>
    public const float BodyHeight = 1120;

    private const float QuestionCardHeight = 540;
    private const float AnswerCardHeight = 720;
    /// <summary>
    /// Four buttons with three gaps of 16 take 4 * 126 + 3 * 16 = 552, which just fits the 556 left
    /// under the question card.
    /// </summary>
    private const float AnswerHeight = 126;

    /// <summary>An empty screen, hidden until it is shown.</summary>
    public static T TriviaScreen<T>(this UiBuilder ui, SceneObject panel, string name, float height, float y)
        where T : DailyTriviaBaseScreen, new()
    {
        SceneObject part = ui.Object(panel, name, new(Width, height), new(0, y));
        part.SetActive(false);
        // The group is stored in the screen because the screen fades as a whole.
        return part.Add<T>(screen => screen._group = part.Add<UiGroup>());
    }

    /// <summary>Returns the surface that a builder has put a text on.</summary>
    public static SceneObject Holder(this UiText text) => text.Transform.Parent!.SceneObject;

    public static TriviaProgressBar PinnedBar(this UiBuilder ui, SceneObject parent, float width, Vector2 at)
    {
        const float height = 54;
        // The pin stops 9 short of either end of the bar: a width of 690 gives 345 - 9 = 336 to
        // each side.
        float reach = (width / 2) - 9;
        ProgressBar bar = ui.Bar(parent, "Bar", width, at, height);
        SceneObject ground = bar.SceneObject;
        // As wide as the way of the pin, so that equal parts of the row match equal steps of
        // progress.
        SceneObject labels = ui.Object(ground, "Labels", new(reach * 2, 50), new(0, -58));
        labels.Add<UiRow>(static row => row.ExpandsWidths = row.ExpandsHeights = true);

        SceneObject label = ui.Object(ground, "Label", Vector2.Zero);
        // Stays inactive as a template; TriviaProgressBar.SetMultipliers makes active copies of it
        // in the row.
        label.SetActive(false);
        UiText text = ui.Value(label, "Text", "", TextStyle.Amount with { Size = 36 }, new(90, 50), new(-14, -4));
        UiImage mark = ui.Icon(label, "Mark", "dot", 20, new(-14, 58));
        // Ties the text and the mark to the right edge of their label, where its part of the bar
        // ends. With five labels on 672, each is 134.4 wide and the second ends at 268.8, which is
        // 2/5 of the way, the fill for a progress of 2.
        text.Rect.AnchorMin = text.Rect.AnchorMax = mark.Rect.AnchorMin = mark.Rect.AnchorMax = new Vector2(1, 0.5f);

        return ground.Add<TriviaProgressBar>(pinned =>
        {
            (pinned._bar, pinned._labelsRoot, pinned._labelTemplate) = (bar, labels.Transform, label);
            // The pin is placed between these two points, so they must share its parent:
            // TriviaProgressBar mixes their local positions.
            pinned._startAnchor = ui.Object(ground, "Start", Vector2.Zero, new(-reach, 2)).Transform;
            pinned._endAnchor = ui.Object(ground, "End", Vector2.Zero, new(reach, 2)).Transform;
            pinned._pin = ui.Icon(ground, "Pin", "coin", 76).Transform;
        });
    }

    public static DailyTriviaQuestionScreen QuestionScreen(this UiBuilder ui, SceneObject panel, float y)
    {
        var screen = ui.TriviaScreen<DailyTriviaQuestionScreen>(panel, "Question", BodyHeight, y);
        SceneObject root = screen.SceneObject;
        screen._cardRoot = CardRoot(ui, root, QuestionCardHeight);
        screen._cardWithImage = QuestionCard(ui, root, hasImage: true);
        screen._cardWithoutImage = QuestionCard(ui, root, hasImage: false);

        // 1120 - 540 - 24 = 556, where 24 is the gap under the card.
        float room = BodyHeight - QuestionCardHeight - 24;
        // Sits on the lower edge of the screen: (556 - 1120) / 2 = -282 is the centre, and 278
        // below it is -560.
        SceneObject answers = ui.Object(root, "Answers", new(Width, room), new(0, (room - BodyHeight) / 2));
        answers.Add<UiColumn>(static column =>
        {
            (column.Spacing, column.Alignment) = (16, Alignment.MiddleCenter);
            // Lets the buttons keep the size they are built with.
            column.SetsWidths = column.SetsHeights = false;
        });
        LookButton[] buttons =
        [
            .. Enumerable.Range(0, DailyTriviaQuestionScreen.AnswersCount).Select(slot =>
                ui.Button(answers, $"Answer{slot}", "", new(Width - 16, AnswerHeight), kind: ButtonKind.Secondary)),
        ];
        foreach (LookButton button in buttons)
            button.Label!.LargestSize = 52;

        screen._answerButtons = [.. buttons];
        // Same order as the buttons, since the screen uses one slot number for both arrays.
        screen._answerTexts = [.. buttons.Select(static button => button.Label!.Localized())];
        return screen;
    }

    /// <summary>An answer screen with its cards and its button.</summary>
    /// <param name="build">Fills the strip between them, 832 by 190, and may take the button.</param>
    public static T AnswerScreen<T>(this UiBuilder ui, SceneObject panel, float y, Action<T, SceneObject, LookButton> build)
        where T : BaseTriviaAnswerScreen, new()
    {
        T screen = ui.TriviaScreen<T>(panel, "Reveal", BodyHeight, y);
        SceneObject root = screen.SceneObject;
        // The card root covers 560 down to -160. The strip below reaches from -179 to -369, and
        // the button is centred at -474.
        screen._cardRoot = CardRoot(ui, root, AnswerCardHeight);
        screen._cardWithImage = AnswerCard(ui, root, hasImage: true);
        screen._cardWithoutImage = AnswerCard(ui, root, hasImage: false);
        LookButton button = ui.MainButton(root, "ContinueButton", "GENERIC_MODAL_CONTINUE", at: new(0, -474));
        screen._tapToContinueButtons = [button];
        // Comes last because the callback may use the finished button and the fields set above.
        build(screen, ui.Object(root, "Outcome", new(Width, 190), new(0, -274)), button);
        return screen;
    }

    /// <summary>A picture with a sentence beside it, for the strip of an answer screen.</summary>
    public static SceneObject Remark(this UiBuilder ui, SceneObject strip, string name, string picture, string textId)
    {
        SceneObject remark = ui.Object(strip, name);
        ui.Icon(remark, "Picture", picture, 170, new(-310, 0));
        ui.Paragraph(remark, "Text", textId, TextStyle.Lead, new(600, 170), new(100, 0), TextAlignment.MiddleLeft);
        return remark;
    }

    private static Transform CardRoot(UiBuilder ui, SceneObject screen, float height) =>
        ui.Object(screen, "CardRoot", new(Width, height), new(0, (BodyHeight - height) / 2)).Transform;

    private static T Card<T>(UiBuilder ui, SceneObject screen, float height)
        where T : TriviaCard, new()
    {
        SceneObject card = ui.Recess(screen, "Card", new(Width, height)).SceneObject;
        // A template is never shown itself; its copy is also made inactive and is switched on by
        // TriviaCard.Show.
        card.SetActive(false);
        return card.Add<T>();
    }

    private static UiImage Photograph(UiBuilder ui, SceneObject card, Vector2 size, float y)
    {
        // The sprite is set later by SetupImage, which fits it into this size and keeps its
        // proportions. In a box of 772 by 330, a square sprite becomes 330 by 330.
        UiImage image = ui.Image(card, "Picture", null, size, new(0, y));
        image.SceneObject.Add<UiClip>(static clip => clip.Radius = 28);
        return image;
    }

    private static DailyTriviaQuestionCard QuestionCard(UiBuilder ui, SceneObject screen, bool hasImage)
    {
        var card = Card<DailyTriviaQuestionCard>(ui, screen, QuestionCardHeight);
        SceneObject root = card.SceneObject;
        // Without a picture _image stays null, which makes SetupImage return at once.
        if (hasImage)
        {
            card._image = Photograph(ui, root, new(772, 330), 78);
        }
        else
        {
            ui.Icon(root, "Guide", "guide", 220, new(-50, 140));
            ui.Floating(root, "Mark", "quiz", 124, new(126, 176));
        }

        // The card without a picture has more room, so its text is larger and its box higher.
        TextStyle style = TextStyle.Heading with { Size = hasImage ? 42 : 48 };
        var size = new Vector2(770, hasImage ? 164 : 270);
        card._questionText = ui.Paragraph(root, "Text", "", style, size, new(0, hasImage ? -176 : -118)).Localized();
        return card;
    }

    private static DailyTriviaAnswerCard AnswerCard(UiBuilder ui, SceneObject screen, bool hasImage)
    {
        var card = Card<DailyTriviaAnswerCard>(ui, screen, AnswerCardHeight);
        SceneObject root = card.SceneObject;
        // Both verdicts are built into each card at the same place, so only one of them should be
        // active at a time.
        card._correctHolders = [Verdict("Correct", "check", "DAILY_TRIVIA_CORRECT", TextStyle.Green, "guide-win")];
        card._incorrectHolders = [Verdict("Incorrect", "quiz-wrong", "DAILY_TRIVIA_INCORRECT", TextStyle.Red, "guide")];
        if (hasImage)
            card._image = Photograph(ui, root, new(772, 310), 76);

        card._yourAnswerText =
            ui.Label(root, "YourAnswer", "DAILY_TRIVIA_YOUR_ANSWER", TextStyle.Name, new(770, 54), new(0, -118)).Localized();
        card._explanationText = ui.Paragraph(root, "Explanation", "", TextStyle.Lead, new(770, 196), new(0, -246)).Localized();
        return card;

        SceneObject Verdict(string name, string icon, string textId, TextStyle style, string guide)
        {
            SceneObject verdict = ui.Object(root, name);
            SceneObject line = ui.Object(verdict, "Line", new(760, 100), new(0, 294));
            line.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (16, Alignment.MiddleCenter));
            ui.Icon(line, "Icon", icon, 92).SceneObject.KeepSize(92);
            ui.Label(line, "Text", textId, style with { Size = 68 }, new(600, 100));
            // Fills the space that the photograph takes on the other template.
            if (!hasImage)
                ui.Icon(verdict, "Guide", guide, 300, new(0, 80));

            return verdict;
        }
    }
}
