/*
 * Fills the daily trivia's reward area once the base class has set up the card. OnSetup reads the
 * streak from the manager, and SetupReward decides whether there is a base reward and a bonus. The
 * public BaseReward and BonusReward both carry the result to callers and control which holders
 * show. They are reset on every Setup.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>Adds the reward to the reveal: the base amount, and what the streak puts on top of it.</summary>
public sealed class DailyTriviaAnswerScreen : BaseTriviaAnswerScreen
{
    private const string DailyTriviaClaimButton = "DAILY_TRIVIA_CLAIM_BUTTON";
    private const string DailyTriviaKeepPlayingButton = "DAILY_TRIVIA_KEEP_PLAYING_BUTTON";

    [Authored]
    internal SceneObject _rewardHolder = null!;

    [Authored]
    internal SceneObject _streakLostHolder = null!;

    [Authored]
    internal UiText _rewardBadgeText = null!;

    [Authored]
    internal LocalizedTextPro _rewardTitleText = null!;

    [Authored]
    internal LocalizedTextPro _claimButtonText = null!;

    [Authored]
    internal UICurrencyBaseComponent _baseReward = null!;

    [Authored]
    internal UICurrencyBaseComponent _bonusReward = null!;

    /// <summary>
    /// Shown only together with the bonus.
    /// </summary>
    [Authored]
    internal SceneObject[] _extraRewardHolders = [];

    private DailyTriviaManager _dailyTriviaManager = null!;

    /// <summary>Null while no reward shows.</summary>
    public UICurrencyBaseComponent? BaseReward { get; private set; }

    /// <summary>Null below a streak of two.</summary>
    public UICurrencyBaseComponent? BonusReward { get; private set; }

    public override void Init(IContext context)
    {
        base.Init(context);
        _dailyTriviaManager = context.Resolve<DailyTriviaManager>();
    }

    protected override void OnSetup(TriviaData trivia, bool correct, int answerIndex, bool answered)
    {
        int streak = _dailyTriviaManager.Streak;
        (BaseReward, BonusReward) = (null, null);
        _rewardBadgeText.Text = TriviaProgressBar.FormatMultiplier(streak);
        _rewardTitleText.FormatSetArgs(streak);
        // A wrong answer, or a reward that SetupReward rejects, leaves both properties null, which
        // hides the reward holders below.
        if (correct)
            SetupReward(trivia.BaseReward, streak);

        _rewardHolder.SetActive(BaseReward is not null);
        _extraRewardHolders.Enable(BonusReward is not null);
        _streakLostHolder.SetActive(!correct);
        // Only a correct answer given while the modal is open offers to claim. One from before it
        // opened gets the keep playing text, even if it was correct.
        _claimButtonText.SetTextId(answered || !correct ? DailyTriviaKeepPlayingButton : DailyTriviaClaimButton);
    }

    private void SetupReward(IDictionary<string, long>? reward, int streak)
    {
        // A missing reward ends up here too, since null differs from 1, and is logged as 0 types.
        // Single below throws unless there is exactly one entry.
        if (reward?.Count != 1)
        {
            QzvDebug.LogErrorFormat(
                LogCat.General,
                "Unsupported number of reward types for DailyTrivia: {0}, please make sure to have single type of currency",
                reward?.Count ?? 0);
            return;
        }

        (string currency, long amount) = reward.Single();
        Sprite? icon = LookPictures.Find("icon_" + currency);
        BaseReward = _baseReward;
        BaseReward.Setup(icon, (int)amount);
        BonusReward = streak > 1 ? _bonusReward : null;
        // The bonus is the part of the total beyond the base amount. For 50 coins and a streak of
        // 3, the base is 50 and the bonus 100, 150 in all; a streak of 1 has no bonus.
        BonusReward?.Setup(icon, (streak - 1) * (int)amount);
    }
}
