using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Quests;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Passport;

/// <summary>Opens the passport and reports the progress of its ranks, which are the objectives of one quest.</summary>
public sealed class PassportManager : IContextInitializable
{
    public const string RanksQuestUid = "travel_badge";

    internal const string ClicksFamily = "passport_clicks";
    internal const string CloseFamily = "passport_close";

    private IModalsBuilder _modalsBuilder = null!;
    private QuestManager _questManager = null!;

    /// <summary>The quest of the ranks, or null if the table lacks it.</summary>
    public Quest? RanksQuest => field ??= _questManager.GetQuest(RanksQuestUid);

    public void InitializeByContext(IContext context)
    {
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _questManager = context.Resolve<QuestManager>();
    }

    public void ShowPassportModal(PassportTab passportTab, Action? hideCallback, ShowMode showMode)
    {
        var modal = _modalsBuilder.CreateModalView<PassportModalController>(ModalsType.Passport)!;
        modal.SetHideCallback(hideCallback);
        modal.Setup(passportTab);
        modal.ShowModal(showMode);
    }

    /// <summary>Opens the passport on its first page.</summary>
    public void ShowInfo(ShowMode showMode) => ShowPassportModal(PassportTab.Info, null, showMode);

    public void ShowAnnouncement()
    {
        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.Passport, "", notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(ClicksFamily, CloseFamily);
        ShowInfo(ShowMode.Delayed);
    }

    /// <summary>Gives the numbers of the ranks' progress bar, which is full once all ranks are reached.</summary>
    public void GetRankQuestProgress(out int startProgress, out int currentProgress, out int maxProgress)
    {
        (startProgress, currentProgress, maxProgress) = (0, 0, 0);
        if (RanksQuest is not { } quest)
            return;

        IReadOnlyList<QuestObjectiveConfig> ranks = quest.GetObjectives();
        if (ranks.Count == 0)
        {
            QzvDebug.LogError(LogCat.Quest, "None of the ranks quest objectives are valid");
            currentProgress = 1;
            return;
        }

        if (IsWaiting(quest))
        {
            QzvDebug.LogError(LogCat.Quest, "Rank quest is not started, that should not be the case");
            (currentProgress, maxProgress) = (1, 3);
            return;
        }

        int reached = CountReachedRanks(quest);
        QuestObjectiveConfig next = ranks[Math.Min(reached, ranks.Count - 1)];
        startProgress = ranks[Math.Max(reached - 1, 0)].StartProgress;
        maxProgress = next.ProgressiveObjective;
        currentProgress = quest.IsFinished(countExpiredAsFinished: true) ? maxProgress : quest.GetObjectiveProgressNumber(next);
    }

    /// <summary>Returns the first rank that is not reached, or else the last. Null while the quest has not begun.</summary>
    public QuestObjectiveConfig? GetNextRank() =>
        RanksQuest is { } quest && !IsWaiting(quest) && quest.GetObjectives() is { Count: > 0 } ranks
            ? ranks[Math.Min(CountReachedRanks(quest), ranks.Count - 1)]
            : null;

    private static bool IsWaiting(Quest quest) =>
        !quest.IsFinished(countExpiredAsFinished: true) && quest.GetState() == QuestState.WaitingForCondition;

    private static int CountReachedRanks(Quest quest) => quest.GetObjectives()
        .TakeWhile(rank => quest.GetObjectiveState(rank.Uid!) is ObjectiveState.Done or ObjectiveState.Claimed)
        .Count();
}
