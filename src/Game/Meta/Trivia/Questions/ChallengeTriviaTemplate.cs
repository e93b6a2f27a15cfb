/*
 * Builds the object tree of the challenge question modal and assigns the parts to the fields of
 * ChallengeTriviaViewPresenter and its screens. Build lays out the panel, and Header makes the
 * strip above the screens.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Trivia.Questions;

[Template("ChallengeTriviaModal")]
internal static class ChallengeTriviaTemplate
{
    /// <summary>
    /// Shared by both screens, so the answer appears where the question was.
    /// </summary>
    private const float BodyY = -196;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<ChallengeTriviaViewPresenter>(
        "CHALLENGE_TRIVIA_TITLE",
        new(960, 1640),
        (view, panel) =>
        {
            view._challengeTriviaHeader = Header(ui, panel);
            view._questionScreen = ui.QuestionScreen(panel, BodyY);
            view._answerScreen = ui.AnswerScreen<ChallengeTriviaAnswerScreen>(panel, BodyY, (screen, strip, _) =>
            {
                // All three remarks sit on the same strip; the answer screen's OnSetup turns on
                // exactly one of them.
                screen._lastRoundWinHolder = ui.Remark(strip, "LastRound", "trophy", "CHALLENGE_TRIVIA_LAST_ROUND_WON");
                screen._nonLastRoundWinHolder = ui.Remark(strip, "RoundWon", "mail", "CHALLENGE_TRIVIA_ROUND_WON");
                screen._lostHolder = ui.Remark(strip, "RoundLost", "mate", "CHALLENGE_TRIVIA_ROUND_LOST");
            });
            view._loadingScreenHolder = ui.LoadingCover(panel);
        },
        at: new(0, -30));

    private static ChallengeTriviaHeader Header(UiBuilder ui, SceneObject panel)
    {
        SceneObject root = ui.Object(panel, "Header", new(TriviaLook.Width, 330), new(0, 544));
        return root.Add<ChallengeTriviaHeader>(header =>
        {
            header._avatar = ui.PlayerAvatar(root, "Avatar", 156, new(-334, 84), hasFlag: true);
            // The bubble has to exist before its text, which is placed inside it.
            header._speechBubble = ui.Piece(root, "Bubble", "bubble", new(640, 156), new(94, 84)).SceneObject;
            // This text ID is only a start: the header's Setup sets the line to show or hides the
            // bubble.
            header._speechBubbleText = ui
                .Paragraph(header._speechBubble, "Text", "CHALLENGE_TRIVIA_KNOWN_FOR", TextStyle.Body, new(590, 132))
                .Localized();
            header._progressBar = ui.PinnedBar(root, 770, new(0, -66));
        });
    }
}
