/*
 * Runs the reveal that the daily and the challenge answer screens share. Setup creates a fresh
 * card, fills it and lets the subclass add its own parts through OnSetup. Show then fades the
 * screen in, and OnShow starts the sound, the card's entrance and two timers. Init has to come
 * first, as Setup needs the services, and Setup has to come before Show.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Reveals whether an answer was correct, for the daily trivia and for challenges.</summary>
public abstract class BaseTriviaAnswerScreen : DailyTriviaBaseScreen
{
    /// <summary>
    /// Both times count from OnShow and so include the 0.2 seconds of show delay. The fade ends at
    /// 0.4, the haptic follows at 0.45, and Blocked clears at 0.7.
    /// </summary>
    private const double CardLandingSeconds = 0.45;
    private const double RevealSeconds = 0.7;

    [Authored]
    internal Transform _cardRoot = null!;

    [Authored]
    internal DailyTriviaAnswerCard _cardWithImage = null!;

    [Authored]
    internal DailyTriviaAnswerCard _cardWithoutImage = null!;

    [Authored]
    internal UiButton[] _tapToContinueButtons = [];

    private ILocalizationManager _localizationManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private DailyTriviaAnswerCard? _card;
    private Action? _tapToContinueCallback;
    private bool _correct;

    /// <summary>True from <see cref="Setup"/> to the end of the reveal. The modal can't be closed meanwhile.</summary>
    public bool Blocked { get; private set; }

    /// <summary>
    /// Waits as long as a fade takes, so the question is gone before the answer appears.
    /// </summary>
    protected override double ShowDelaySeconds => FadeSeconds;

    public override void Init(IContext context)
    {
        _localizationManager = context.Resolve<ILocalizationManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        foreach (UiButton button in _tapToContinueButtons)
            button.ReplaceOnClick(TapToContinueButtonHandler);
    }

    /// <param name="answered">True if the question had been answered before the modal opened.</param>
    public void Setup(
        TriviaData trivia, TriviaImagesLoader images, bool correct, int answerIndex, Action onTapToContinue, bool answered)
    {
        // Destroys a card left from an earlier reveal. This has to come before the next line,
        // because OnHidden also clears Blocked.
        OnHidden();
        (_tapToContinueCallback, _correct, Blocked) = (onTapToContinue, correct, true);
        // An index outside the answers gives an empty text, not an exception.
        string answerText = trivia.GetAnswers().ElementAtOrDefault(answerIndex) is { } textId
            ? _localizationManager.getLocalizedText(textId)
            : "";
        _card = TriviaCard.Create(_cardWithImage, _cardWithoutImage, images, _cardRoot);
        _card.Setup(trivia, correct, answerText, images, _vibrations);
        OnSetup(trivia, correct, answerIndex, answered);
    }

    protected abstract void OnSetup(TriviaData trivia, bool correct, int answerIndex, bool answered);

    protected override void OnShow()
    {
        AudioProxy.PlaySound(_correct ? "AllGoalsDone" : "LifeLost");
        _card?.Show(ShowDelaySeconds);
        // Both delays belong to this screen, so its StopTweens cancels them when it hides. If that
        // cuts the reveal short, OnHidden clears Blocked in place of AnswerShown.
        Tweens.Delay(CardLandingSeconds, () => _card?.PlayHapticFeedback(), this).Unscaled();
        Tweens.Delay(RevealSeconds, AnswerShown, this).Unscaled();
    }

    protected override void OnHiding() => _card?.Hide();

    protected override void OnHidden()
    {
        _card.OrNull()?.SceneObject.Destroy();
        _card = null;
        Blocked = false;
    }

    private void AnswerShown() => Blocked = false;

    private void TapToContinueButtonHandler() => _tapToContinueCallback?.Invoke();
}
