using System.Numerics;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Quests;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Passport.Views;

/// <summary>The second page: a stamp for each rank, under a bar that counts cities.</summary>
public sealed class PassportTabAchievementsView : PassportTabView
{
    private const int Columns = 2;

    private static readonly Vector2 s_rankSpacing = new(410, -440);

    [Authored] internal PassportRanksObjectiveView _objectiveTemplate = null!;
    [Authored] internal Transform _ranksRoot = null!;
    [Authored] internal ProgressBar _passportProgressBar = null!;
    [Authored] internal LocalizedTextPro _passportProgressText = null!;
    [Authored] internal LocalizedTextPro _nextRankText = null!;
    [Authored] internal UiButton _locationRewardSpeechBubbleButton = null!;

    private readonly List<PassportRanksObjectiveView> _cachedRanksObjectiveViews = [];
    private PassportManager _passportManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private QuestObjectiveConfig? _nextObjective;

    public event Action<QuestObjectiveConfig>? ClaimButtonClicked;

    public override void Init(IContext context)
    {
        _passportManager = context.Resolve<PassportManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _locationRewardSpeechBubbleButton.ReplaceOnClick(() =>
        {
            if (_nextObjective is { } rank)
                ToggleRewardBubble(rank, _locationRewardSpeechBubbleButton.Transform);
        });
    }

    public override void PrepareForHideFlipping() => _overlayDialogManager.HideAllOverlayDialogs();

    /// <summary>Shows each rank's state. The next rank is marked unless one waits to be claimed.</summary>
    public void RefreshRanksQuest()
    {
        foreach (PassportRanksObjectiveView rank in _cachedRanksObjectiveViews)
            rank.RefreshState(_passportManager.RanksQuest!.GetObjectiveState(rank.QuestUid));

        if (!_cachedRanksObjectiveViews.Exists(static rank => rank.CachedState == ObjectiveState.Done))
            _cachedRanksObjectiveViews.Find(rank => rank.QuestUid == _nextObjective?.Uid)?.SetAsNext();
    }

    protected override void OnShow()
    {
        RefreshRanksProgressBar();
        InitRanksRewards();
        RefreshRanksQuest();
    }

    private void RefreshRanksProgressBar()
    {
        _passportManager.GetRankQuestProgress(out int start, out int current, out int max);
        _passportProgressBar.SetProgress(max > start ? Math.Clamp((float)(current - start) / (max - start), 0, 1) : 0);
        _passportProgressText.SetTextId("PASSPORT_CITIES", [current, max]);
        _nextObjective = _passportManager.GetNextRank();
        if (_nextObjective?.Title is { } title)
            _nextRankText.SetTextId(title);
        else
            _nextRankText.SetRawText("");
    }

    private void InitRanksRewards()
    {
        _cachedRanksObjectiveViews.ForEach(static rank => rank.SceneObject.DestroyNow());
        _cachedRanksObjectiveViews.Clear();
        foreach ((int index, QuestObjectiveConfig objective) in (_passportManager.RanksQuest?.GetObjectives() ?? []).Index())
        {
            PassportRanksObjectiveView rank = Templates.Copy(_objectiveTemplate, _ranksRoot, active: true);
            rank.SceneObject.Name = objective.Uid!;
            ((UiRect)rank.Transform).AnchoredPosition = s_rankSpacing * new Vector2(index % Columns - 0.5f, index / Columns);
            rank.Setup(objective, () => ClaimButtonClicked?.Invoke(objective), anchor => ToggleRewardBubble(objective, anchor));
            _cachedRanksObjectiveViews.Add(rank);
        }
    }

    private void ToggleRewardBubble(QuestObjectiveConfig rank, Transform anchor) => _overlayDialogManager.ToggleOverlayDialog(
        new OverlayDialogConfig
        {
            TargetTransform = anchor,
            DisplayType = DisplayType.RewardSpeechBubble,
            RewardToDisplay = rank.ReadReward(),
        });
}
