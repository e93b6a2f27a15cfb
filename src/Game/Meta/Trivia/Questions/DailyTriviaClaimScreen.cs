/*
 * Shows the current reward on a reward screen, with a title that depends on whether the answer was
 * correct. Init resolves the manager and prepares the reward screen, Setup stores what a tap does,
 * and OnShow reads the result and reward afresh each time the screen shows.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Presents the day's reward as a gift. The daily modal shows the reward on its answer screen instead.</summary>
public sealed class DailyTriviaClaimScreen : DailyTriviaBaseScreen
{
    [Authored]
    internal GenericRewardScreen _rewardScreen = null!;

    [Authored]
    internal UICurrencyAnimatedComponent _animatedCurrency = null!;

    [Authored]
    internal SceneObject _doubledHolder = null!;

    [Authored]
    internal LocalizedTextPro _comeBackTitle = null!;

    private DailyTriviaManager _dailyTriviaManager = null!;
    private Action? _tapToContinueCallback;

    public override void Init(IContext context)
    {
        _dailyTriviaManager = context.Resolve<DailyTriviaManager>();
        _rewardScreen.Init(context);
    }

    public void Setup(Action? onTapToContinue) => _tapToContinueCallback = onTapToContinue;

    protected override void OnShow()
    {
        bool correct = _dailyTriviaManager.IsAnsweredCorrectly;
        // A wrong answer still presents a reward, with a multiplier of 1; a correct one gets 2 and
        // the doubled mark.
        _animatedCurrency.SetupMultiplier(correct ? 2 : 1);
        // The lambda reads the field at the time of the tap, so a later Setup takes effect, and
        // after OnDestroyed a tap does nothing.
        _rewardScreen.SetupReward(_dailyTriviaManager.GetCurrentReward(), () => _tapToContinueCallback?.Invoke());
        _doubledHolder.SetActive(correct);
        _comeBackTitle.SetTextId(correct ? "DAILY_TRIVIA_COMEBACK_TO_STREAK" : "DAILY_TRIVIA_COMEBACK");
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tapToContinueCallback = null;
    }
}
