/*
 * Drives the streak bar and an info bubble from DailyTriviaManager. Init must run before
 * RefreshProgressBar, which reads the manager's streak anew on each call, so it has to be called
 * after an answer has been counted. The bubble is toggled by its button and hidden along with the
 * header.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Shows the streak above the daily question.</summary>
public sealed class DailyTriviaHeader : DailyTriviaBaseScreen
{
    [Authored]
    internal TriviaProgressBar _progressBar = null!;

    [Authored]
    internal UiButton _speechBubbleButton = null!;

    [Authored]
    internal GenericSpeechBubble _speechBubble = null!;

    private DailyTriviaManager _dailyTriviaManager = null!;

    public override void Init(IContext context)
    {
        _dailyTriviaManager = context.Resolve<DailyTriviaManager>();
        // The labels run from 1x to MaxStreak, one for each part of the bar.
        _progressBar.SetMultipliers(_dailyTriviaManager.MaxStreak);
        _speechBubbleButton.ReplaceOnClick(_speechBubble.ToggleSpeechBubble);
    }

    public void RefreshProgressBar(bool instant) =>
        _progressBar.SetProgress(_dailyTriviaManager.Streak, _dailyTriviaManager.MaxStreak, instant);

    /// <summary>Clears the way for the answer card.</summary>
    public void InvokeAnswerAnimation() => _speechBubble.HideSpeechBubble();

    protected override void OnHiding() => _speechBubble.HideSpeechBubble();
}
