/*
 * Draws the progress bar and the stamps of the ranks quest. OnShow fills the bar and picks
 * _nextObjective, then builds the stamps, and last draws their states, which needs both earlier
 * steps. Hiding the page destroys the stamps. A tap on a finished rank raises ClaimButtonClicked,
 * whose handler in the page's controller claims it and calls RefreshRanksQuest. Unreached stamps
 * and the location button toggle a reward bubble instead.
 */
using System.Numerics;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Quests;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Passport.Views;

/// <summary>The second page: a stamp for each rank, under a bar that counts cities.</summary>
public sealed class PassportTabAchievementsView : PassportTabView
{
    /// <summary>
    /// The number of stamps that fit a row at full size, and also the index of the first stamp in
    /// the second row.
    /// </summary>
    private const int Row1SizeLimit = 3;
    /// <summary>
    /// The index at which the third row begins, not the size of the second row, which takes indexes
    /// 3 to 5.
    /// </summary>
    private const int Row2SizeLimit = 6;
    private const float RankSpacing = 293;
    private const float RowSpacing = 440;
    /// <summary>
    /// A float, so that the scale computed from it keeps its fraction.
    /// </summary>
    private const float RowsAtFullSize = 2;

    [Authored]
    internal PassportRanksObjectiveView _objectiveTemplate = null!;

    [Authored]
    internal Transform _row1 = null!;

    [Authored]
    internal Transform _row2 = null!;

    [Authored]
    internal Transform _row3 = null!;

    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    [Authored]
    internal ProgressBar _passportProgressBar = null!;

    [Authored]
    internal LocalizedTextPro _passportProgressText = null!;

    [Authored]
    internal LocalizedTextPro _nextRankText = null!;

    [Authored]
    internal UiButton _locationRewardSpeechBubbleButton = null!;

    private readonly List<PassportRanksObjectiveView> _cachedRanksObjectiveViews = [];
    private PassportManager _passportManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private GameNotificationManager _notificationManager = null!;
    /// <summary>
    /// Null if the quest is missing, has no ranks or still waits for its condition; the location
    /// button then does nothing.
    /// </summary>
    private QuestObjectiveConfig? _nextObjective;

    public event Action<QuestObjectiveConfig>? ClaimButtonClicked;

    public override void Init(IContext context)
    {
        _passportManager = context.Resolve<PassportManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _locationRewardSpeechBubbleButton.ReplaceOnClick(() =>
        {
            if (_nextObjective is { } rank)
                ToggleRewardBubble(rank, _locationRewardSpeechBubbleButton.Transform);
        });
    }

    /// <summary>
    /// Reward bubbles are anchored to parts of this page, so they are closed before it turns away.
    /// </summary>
    public override void PrepareForHideFlipping() => _overlayDialogManager.HideAllOverlayDialogs();

    public override void UserInteractionChanged(bool allowed)
    {
        _notifierWidget.SetEnabledChangeToActiveStatus(allowed);
        _notifierWidget.Init(_notificationManager.GetBadgeQuestNotifier());
    }

    /// <summary>Shows each rank's state. The next rank is marked unless one waits to be claimed.</summary>
    public void RefreshRanksQuest()
    {
        // Stamps are built only from an existing quest, so RanksQuest is not null inside this
        // loop.
        foreach (PassportRanksObjectiveView rank in _cachedRanksObjectiveViews)
            rank.RefreshState(_passportManager.RanksQuest!.GetObjectiveState(rank.QuestUid));

        // A claim turns a done rank into a claimed one, and GetNextRank passes over both alike, so
        // _nextObjective need not be read again here.
        if (!_cachedRanksObjectiveViews.Exists(static rank => rank.CachedState == ObjectiveState.Done))
            _cachedRanksObjectiveViews.Find(rank => rank.QuestUid == _nextObjective?.Uid)?.SetAsNext();
    }

    protected override void OnShow()
    {
        RefreshRanksProgressBar();
        InitRanksRewards();
        RefreshRanksQuest();
    }

    protected override void OnHide() => DestroyRanks();

    /// <summary>Centres the stamps of a row, and shrinks a row that holds more than fit.</summary>
    private static void Arrange(Transform row, float y)
    {
        ((UiRect)row).AnchoredPosition = new Vector2(0, y);
        Transform[] ranks = [.. row.Children];
        // Offsets are counted from the middle of the row: three stamps stand at -293, 0 and 293,
        // and two at -146.5 and 146.5.
        foreach ((int index, Transform rank) in ranks.Index())
            ((UiRect)rank).AnchoredPosition = new Vector2(RankSpacing * (index - ((ranks.Length - 1) / 2f)), 0);

        // Up to three stamps keep scale 1, and four give 3 / 4 = 0.75. Only the third row can hold
        // more than three.
        row.LocalScale = new Vector3((float)Row1SizeLimit / Math.Max(ranks.Length, Row1SizeLimit));
    }

    private void DestroyRanks()
    {
        // InitRanksRewards counts the children of the rows soon after this, so old stamps must be
        // gone at once.
        _cachedRanksObjectiveViews.ForEach(static rank => rank.SceneObject.DestroyNow());
        _cachedRanksObjectiveViews.Clear();
    }

    private void RefreshRanksProgressBar()
    {
        _passportManager.GetRankQuestProgress(out int start, out int current, out int max);
        // Start 5, current 8 and max 10 fill 3 / 5 = 0.6 of the bar. If max is not above start,
        // the bar stays empty and no division by zero occurs.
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
        DestroyRanks();
        foreach ((int index, QuestObjectiveConfig objective) in (_passportManager.RanksQuest?.GetObjectives() ?? []).Index())
        {
            // Ten ranks, for example, are split into rows of 3, 3 and 4.
            Transform row = index < Row1SizeLimit ? _row1 : index < Row2SizeLimit ? _row2 : _row3;
            PassportRanksObjectiveView rank = Templates.Copy(_objectiveTemplate, row, active: true);
            rank.SceneObject.Name = objective.Uid!;
            rank.Setup(objective, () => ClaimButtonClicked?.Invoke(objective), anchor => ToggleRewardBubble(objective, anchor));
            _cachedRanksObjectiveViews.Add(rank);
        }

        // Empty rows are left out, so that the used ones are centred and scaled by their own
        // number.
        Transform[] rows = Array.FindAll([_row1, _row2, _row3], static row => row.Children.Any());
        // One or two rows keep scale 1, and three shrink their common parent to 2 / 3.
        _row1.Parent!.LocalScale = new Vector3(RowsAtFullSize / Math.Max(rows.Length, RowsAtFullSize));
        // The first row is the highest: three rows stand at 440, 0 and -440, and two at 220 and
        // -220.
        foreach ((int index, Transform row) in rows.Index())
            Arrange(row, y: RowSpacing * (((rows.Length - 1) / 2f) - index));
    }

    private void ToggleRewardBubble(QuestObjectiveConfig rank, Transform anchor) => _overlayDialogManager.ToggleOverlayDialog(
        new OverlayDialogConfig
        {
            TargetTransform = anchor,
            DisplayType = DisplayType.RewardSpeechBubble,
            RewardToDisplay = rank.ReadReward(),
        });
}
