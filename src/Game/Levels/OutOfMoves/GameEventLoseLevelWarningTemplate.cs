/*
 * Builds the warning modal and fills the fields of its view presenter. The parts go into a content
 * object that hangs from the panel's top edge: the recess with the guide and the event's picture,
 * and below it the score and the buttons. Score and buttons start at the same place, and the
 * presenter's ArrangeScore later moves the buttons and resizes the panel according to whether
 * there is a score. AddTopIcon and AddScore each build one group, and PinToTop gives movable parts
 * the anchoring that this arithmetic needs.
 */
using System.Numerics;
using Tilewind.Levels.Stakes;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.OutOfMoves;

[Template("GameEventLoseLevelWarningModal")]
internal static class GameEventLoseLevelWarningTemplate
{
    private const float Height = 990;

    /// <summary>
    /// The height of 300 is also the distance that ArrangeScore moves the buttons down and adds to
    /// the panel, which then measures 990 + 300 = 1290.
    /// </summary>
    private static readonly Vector2 s_score = new(800, 300);
    private static readonly Vector2 s_run = new(390, 130);
    private static readonly Vector2 s_speech = new(430, 180);
    private static readonly Vector2 s_top = new(0.5f, 1);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<GameEventLoseLevelWarningViewPresenter>(
        "EVENT_LOSE_TITLE",
        new(900, Height),
        (view, panel) =>
        {
            (view._panel, view._heightWithoutScore) = ((UiRect)panel.Transform, Height);
            SceneObject content = ui.Object(panel, "Content", new(900, Height));
            // Keeps the content at the top edge when the panel grows. If it were centred, a growth
            // of 300 would shift it by 150 against that edge.
            PinToTop(content);
            UiText outOfMoves = ui.Label(
                content, "OutOfMoves", "EVENT_LOSE_OUT_OF_MOVES", TextStyle.Heading, new(780, 60), new(0, 366));
            view._outOfMovesState = outOfMoves.SceneObject;
            SceneObject recess = ui.LitRecess(content, "Recess", new(800, 400), new(0, 120)).SceneObject;
            AddTopIcon(ui, view, recess);
            view._competitionProgressWarningText = ui.Paragraph(
                recess, "Competition", "EVENT_LOSE_COMPETITION", TextStyle.Body, new(760, 80), new(0, -150)).SceneObject;

            // The buttons follow below the score, and take its place when there is none.
            SceneObject lower = ui.Object(content, "Lower", s_score, new(0, -246));
            AddScore(ui, view, lower);
            SceneObject buttons = ui.Object(lower, "Buttons", s_score);
            view._buttonsPanel = PinToTop(buttons);
            view._backButton = ui.MainButton(buttons, "Back", "LEVEL_MENU_CONTINUE", 640, new(0, 52));
            view._exitButton = ui.Button(buttons, "Exit", "EVENT_LOSE_GIVE_UP", new(420, 112), new(0, -108), ButtonKind.Danger);
        });

    private static void AddTopIcon(UiBuilder ui, GameEventLoseLevelWarningViewPresenter view, SceneObject recess)
    {
        SceneObject place = ui.Object(recess, "Top", new(240, 240));
        view._guidePlace = (UiRect)place.Transform;
        UiImage guide = ui.Icon(place, "Guide", "guide", 290);
        view._guide = guide.Rect;
        // Speech bubble and event picture share this place, and ArrangeScore shows just one of
        // them at a time.
        view._guideSpeech = ui.Object(place, "Speech", s_speech, new(112, 14));
        ui.Bubble(view._guideSpeech, "Bubble", "EVENT_LOSE_GUIDE", s_speech, tailAt: -150);
        SceneObject top = ui.Object(place, "Event", new(240, 240));
        ui.Icon(top, "Picture", "trophy", 150, new(168, -62));
        view._gameEventTopIcon = (UiRect)top.Transform;
        view._gameEventTopIndexText = ui.Badge(top, "Index", "1", at: new(84, 80));
        // The number's plate is the parent of its text, so switching the parent hides both
        // together.
        view._gameEventTopIndexObject = view._gameEventTopIndexText.Transform.Parent!.SceneObject;
    }

    private static void AddScore(UiBuilder ui, GameEventLoseLevelWarningViewPresenter view, SceneObject lower)
    {
        SceneObject score = ui.Object(lower, "Score", s_score);
        view._gameEventScorePanel = PinToTop(score);
        SceneObject recess = ui.Recess(score, "Recess", new(800, 264), new(0, 10)).SceneObject;
        view._runs = ui.StakeRow(recess, width: 780, s_run, (card, stake) =>
        {
            stake._picture = ui.Icon(card, "Icon", "", s_run.Y, new(-110, 0));
            stake._amount = ui.Value(card, "Count", "", TextStyle.Amount with { Size = 96 }, new(220, s_run.Y), new(70, 0));
        });
        ((UiRect)view._runs.Transform).AnchoredPosition = new(0, 46);
        // Starts full, since LoseScore animates it down to 0.
        view._gameEventProgressBar = ui.Bar(recess, "Bar", 660, new(0, -72), share: 1);
        view._gameEventLayoutIndexText = ui.Badge(recess, "Index", "1", at: new(-372, 108));
        view._gameEventLayoutIndexObject = view._gameEventLayoutIndexText.Transform.Parent!.SceneObject;
        // With this set, ArrangeScore keeps both index badges hidden, whether or not there is a
        // score.
        view._hideIndexNumbersIfOnlyOneEventIsActive = true;
    }

    /// <summary>
    /// Anchors and pivot all lie at the top centre, so the part keeps its own size and its position
    /// is measured from the parent's top edge. A Y of 0 is flush with that edge, and -300 is 300
    /// below it.
    /// </summary>
    private static UiRect PinToTop(SceneObject part)
    {
        var rect = (UiRect)part.Transform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = s_top;
        rect.AnchoredPosition = Vector2.Zero;
        return rect;
    }
}
