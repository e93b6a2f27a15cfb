/*
 * Runs the life of quests for the current player, from the test of their conditions to the saved
 * lists of ended ones. A refresh starts each quest that may start, starts further objectives and
 * lets PlayerObjectivesManager check them, whose completed and expired events come back to
 * handlers here. Quest objects are thin views that ask this class for state, and call it again
 * when they are forced to finish. Init must run before the player's lists are read, and it runs
 * again when the profile brings another player.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Quests;

/// <summary>Starts quests and their objectives, announces what they reach, and pays what the player claims.</summary>
/// <remarks>
/// Completed and expired quests are saved. Those in progress are not: the first refresh of each run starts them again.
/// A refresh follows every change to a screen that is no level, and every visited modal.
/// </remarks>
public sealed class QuestManager : IObjectiveConfigProvider, IQuestObjectiveStates, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Bounds a refresh in which each pass lets something else start or finish.
    /// </summary>
    private const int MaxRefreshPasses = 4;
    /// <summary>
    /// The reward key that ClaimObjective takes out before it pays.
    /// </summary>
    private const string SpecialReward = "special_reward";

    /// <summary>
    /// Uids of running quests, held in memory only. Init empties it, and the next refresh fills it
    /// from the table and the player's lists.
    /// </summary>
    private readonly List<string> _inProgressQuests = [];
    /// <summary>
    /// One Quest for each uid, made when GetQuest first needs it, so callers share the same object.
    /// </summary>
    private readonly Dictionary<string, Quest> _questsMap = [];
    private readonly PlayerObjectivesManager _objectives = new();
    private readonly ObjectiveProgressionTrackerListener _trackerListener = new();
    /// <summary>
    /// Starts empty rather than null, so lookups made before the table is loaded find nothing
    /// instead of failing.
    /// </summary>
    private IDictionary<string, QuestConfig> _questsConfigDictionary = new Dictionary<string, QuestConfig>();
    private IConfig _config = null!;
    private LuaManager _luaManager = null!;
    private TimeManager _timeManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IPlayerManager _playerManager = null!;
    private IScreensManager? _screensManager;
    private IAccountManager? _accountManager;
    /// <summary>
    /// Null until the first Init. IsQuestCompleted and IsQuestExpired can't be called before that.
    /// </summary>
    private IPlayer? _player;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _luaManager = context.Resolve<LuaManager>();
        _timeManager = context.Resolve<TimeManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _accountManager = context.Resolve<IAccountManager>();
        // Done once and not in Init, because _objectives stays the same object when the player
        // changes.
        _trackerListener.Init(_eventDispatcher, _objectives);
        Init(_playerManager.Player!);
    }

    public void ReleaseByContext(IContext context)
    {
        Restart();
        _eventDispatcher.Unsubscribe(_trackerListener);
    }

    /// <summary>
    /// Only detaches the handlers; progress and running quests stay as they are. The null checks
    /// cover the call from the first Init, before there is a player. Removing a handler that isn't
    /// attached does nothing, so repeated calls do no harm.
    /// </summary>
    public void Restart()
    {
        _player?.ModalVisited -= OnModalVisited;
        _screensManager?.OnScreenChanged -= OnScreenChanged;
        _accountManager?.ProfileUpdated -= OnProfileUpdated;
        Config.Config.OnConfigUpdated -= InitConfigs;
        _objectives.OnObjectiveCompleted -= OnObjectiveCompleted;
        _objectives.OnObjectiveExpired -= OnObjectiveExpired;
    }

    public void InitConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set means that everything may have changed, so the table is read. A set without
        // QuestConfig leaves the rows alone, and a missing table keeps the former ones.
        if (updatedConfigs?.Contains(typeof(QuestConfig)) != false)
            _questsConfigDictionary = config.Get<QuestConfig>() ?? _questsConfigDictionary;
    }

    public static bool HasObjectiveActionsToExecute(QuestObjectiveConfig objective) =>
        !objective.IsEmptyRow && objective.ActionsLength > 0;

    /// <summary>Returns the quest, or null for an empty or unknown uid.</summary>
    public Quest? GetQuest(string? questUid)
    {
        if (string.IsNullOrEmpty(questUid))
            return null;
        if (_questsMap.TryGetValue(questUid, out Quest? quest))
            return quest;
        if (_questsConfigDictionary.TryGetValue(questUid, out QuestConfig row))
            return _questsMap[questUid] = new Quest(row, this, _objectives);

        QzvDebug.LogError(LogCat.Quest, "Incorrect questUid: " + questUid);
        return null;
    }

    /// <summary>
    /// Gives the empty row instead of null for an unknown uid, so callers test IsEmptyRow.
    /// </summary>
    public QuestConfig GetQuestConfig(string? questUid) =>
        _questsConfigDictionary.TryGetValue(questUid ?? "", out QuestConfig row) ? row : FlatBufferHelper.DefaultQuestConfig;

    /// <summary>
    /// An unknown quest is logged and, having no rows, yields the empty objective. An unknown
    /// objective of a known quest yields the same without a log.
    /// </summary>
    public QuestObjectiveConfig GetObjectiveConfig(string questUid, string objectiveUid)
    {
        QuestConfig quest = GetQuestConfig(questUid);
        if (quest.IsEmptyRow)
            QzvDebug.LogError(LogCat.Quest, $"Missing config for {questUid}:{objectiveUid}");
        return quest.ObjectiveRows.FirstOrDefault(row => row.Uid == objectiveUid, FlatBufferHelper.DefaultQuestObjectiveConfig);
    }

    /// <summary>
    /// The sequence is lazy: each state is read when the caller reaches it, not when this method
    /// returns. An unknown quest gives an empty sequence.
    /// </summary>
    public IEnumerable<ObjectiveState> GetObjectiveStates(string questUid) =>
        GetQuest(questUid) is { } quest ? quest.GetObjectives().Select(row => quest.GetObjectiveState(row.Uid!)) : [];

    public bool IsQuestInProgress(QuestConfig quest) => _inProgressQuests.Contains(quest.Uid!);

    public bool IsQuestCompleted(string questUid) => _player!.CompletedQuests.Contains(questUid);

    public bool IsQuestExpired(string questUid) => _player!.ExpiredQuests.Contains(questUid);

    public bool HasObjectiveStarted(string questUid, string uid) => _objectives.HasObjectiveStarted(questUid, uid);

    public ObjectiveState GetObjectiveStatus(string questUid, string uid) => _objectives.GetObjectiveStatus(questUid, uid);

    /// <summary>Starts what can start and checks the objectives, again and again until nothing changes.</summary>
    public void QuestsConditionsRefresh()
    {
        int passes = 0;
        // The single | makes both checks run in each pass; with || the objectives would be skipped
        // whenever a quest had started. Another pass follows because an ended objective or a new
        // quest can satisfy further conditions.
        for (bool hasChanged = true; hasChanged && passes < MaxRefreshPasses; passes++)
            hasChanged = ForceCheckQuests() | _objectives.ForceCheckObjectives();

        if (passes == MaxRefreshPasses)
        {
            QzvDebug.Log(
                LogCat.Quest, "IGNORE IF YOU USED MULTIPLE LEVELS UNLOCKATION, Quests refresh was stopped by iterations limit");
        }
    }

    /// <summary>Starts quests, and one more objective of each running quest. Returns whether a quest started.</summary>
    public bool ForceCheckQuests()
    {
        bool hasStarted = false;
        // The filter is lazy, so each quest is tested after the ones before it have started.
        foreach (QuestConfig quest in _questsConfigDictionary.Values.Where(CanStartQuest))
        {
            StartQuest(quest);
            hasStarted = true;
        }

        // Walks a copy, so the list may change while objectives start. Quests started just above
        // are included: one with two untouched objectives can have both started in this call, the
        // first by StartQuest and the second here.
        foreach (string uid in _inProgressQuests.ToArray())
            TryStartNextObjective(GetQuestConfig(uid), executeActions: true);
        return hasStarted;
    }

    /// <summary>
    /// The order matters for cost: the script condition is evaluated only when the two list checks
    /// have passed.
    /// </summary>
    public bool CanStartQuest(QuestConfig quest) =>
        IsQuestNonStarted(quest) && IsQuestRequirementSatisfied(quest) && IsQuestEnableConditionSatisfied(quest);

    /// <summary>An expired quest counts as not started, so it may start again.</summary>
    public bool IsQuestNonStarted(QuestConfig quest) => !IsQuestCompleted(quest.Uid!) && !IsQuestInProgress(quest);

    /// <summary>
    /// Expired quests satisfy a requirement just as completed ones do, so a missed quest doesn't
    /// block its successors. No requirements means satisfied.
    /// </summary>
    public bool IsQuestRequirementSatisfied(QuestConfig quest) => Enumerable.Range(0, quest.RequirementsLength)
        .All(i => IsQuestCompleted(quest.Requirements(i)!) || IsQuestExpired(quest.Requirements(i)!));

    public bool IsQuestEnableConditionSatisfied(QuestConfig quest) =>
        string.IsNullOrEmpty(quest.EnableCondition) || _luaManager.CachedEvaluateExpression(quest.EnableCondition);

    public void StartQuest(QuestConfig quest)
    {
        // Added before anything is sent, so whoever reacts to the objective's actions or to
        // QuestStartedEvent already sees the quest in progress.
        _inProgressQuests.Add(quest.Uid!);
        TryStartNextObjective(quest, executeActions: true);
        _eventDispatcher.Send<QuestStartedEvent, QuestData>(new QuestData(quest));
    }

    /// <summary>
    /// Returns whether there was an objective to start. When there is none, the empty row passes
    /// through StartNextObjective without effect.
    /// </summary>
    public bool TryStartNextObjective(QuestConfig quest, bool executeActions)
    {
        QuestObjectiveConfig objective = GetNextObjectiveToStart(quest);
        StartNextObjective(objective, executeActions);
        return !objective.IsEmptyRow;
    }

    /// <summary>Returns the first objective without a record, or inactive with an ended parent; else the empty row.</summary>
    public QuestObjectiveConfig GetNextObjectiveToStart(QuestConfig quest)
    {
        return quest.ObjectiveRows.FirstOrDefault(CanStart, FlatBufferHelper.DefaultQuestObjectiveConfig);

        // The comparison with Done relies on the numeric order of ObjectiveState, where that value
        // and the higher ones count as ended. An inactive row without a parent may start at once.
        bool CanStart(QuestObjectiveConfig row) => !HasObjectiveStarted(quest.Uid!, row.Uid!)
            || (GetObjectiveStatus(quest.Uid!, row.Uid!) == ObjectiveState.Inactive
                && (string.IsNullOrEmpty(row.Parent) || GetObjectiveStatus(quest.Uid!, row.Parent) >= ObjectiveState.Done));
    }

    /// <summary>
    /// Creates the progress record with a zero accumulator. Forced progress passes false for
    /// executeActions, which keeps the objective's actions from being sent.
    /// </summary>
    public void StartNextObjective(QuestObjectiveConfig objective, bool executeActions)
    {
        if (objective.IsEmptyRow)
            return;

        PBObjectiveProgress progress = _objectives.StartObjective(objective, objective.QuestId!, initialAccumulator: 0);
        if (executeActions)
            StartFirstObjectiveAction(objective, progress);
    }

    /// <summary>Pays the objective's reward and marks it claimed. The caller makes sure that it is done.</summary>
    public void ClaimObjective(QuestObjectiveConfig objective)
    {
        // Neither starts the next objective nor ends the quest.
        Dictionary<string, int> reward = objective.ReadReward();
        reward.Remove(SpecialReward);
        // A reward of only the special key is empty by now, so no transaction is made, yet the
        // objective is still marked claimed and announced.
        if (reward.Count > 0)
        {
            _walletManager.TransactionController.MakeTransaction(new Transaction()
                .Earn(reward)
                .SetAnalyticsData("quest", objective.QuestId!, objective.Uid!)
                .AddTag(TransactionTag.GoalObjective));
            // Finds the transaction by the tag set on it above, so the two tags must match.
            _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.GoalObjective);
        }

        _objectives.SetObjectiveStatus(objective.QuestId!, objective.Uid!, ObjectiveState.Claimed);
        _playerManager.MarkDirty(force: false);
        _eventDispatcher.Send<ObjectiveClaimedEvent, QuestObjectiveConfig>(objective);
    }

    public void ForceClaimObjective(QuestObjectiveConfig objective)
    {
        // An objective that was never reached is started first, without actions, so that the
        // claimed status is set on a started one.
        if (!HasObjectiveStarted(objective.QuestId!, objective.Uid!))
            StartNextObjective(objective, executeActions: false);
        _objectives.SetObjectiveStatus(objective.QuestId!, objective.Uid!, ObjectiveState.Claimed);
    }

    public void ForceUpdateQuestProgressWithoutEvents(Quest quest)
    {
        // Expired objectives count here too, but the quest still goes to the completed list,
        // unlike in UpdateQuestProgressForExpiration.
        if (quest.IsFinished(countExpiredAsFinished: true))
            AddQuestToCompleted(quest);
        else
            TryStartNextObjective(quest.QuestConfig, executeActions: false);
    }

    public void AddQuestToCompleted(Quest quest) => End(quest, _player!.CompletedQuests);

    public void AddQuestToExpired(Quest quest) => End(quest, _player!.ExpiredQuests);

    /// <summary>
    /// Called when an objective has expired. With three objectives, two claimed and one expired,
    /// the quest is over and goes to the expired list; with one still open, the next objective
    /// starts instead. Null stands for a parent that GetQuest didn't find and is ignored.
    /// </summary>
    public void UpdateQuestProgressForExpiration(Quest? quest)
    {
        if (quest is null)
            return;

        if (quest.IsFinished(countExpiredAsFinished: true))
        {
            AddQuestToExpired(quest);
            // The quest now satisfies the requirements of others, so those may start at once.
            ForceCheckQuests();
            return;
        }

        TryStartNextObjective(quest.QuestConfig, executeActions: true);
        _objectives.ForceCheckObjectives();
    }

    /// <summary>Drops the records of quests that are gone, and runs the actions of objectives in progress.</summary>
    public void ValidateInProgressQuests()
    {
        foreach (PBObjectiveProgress progress in _objectives.GetAllObjectivesInProgress())
        {
            // The saved record can outlive its quest, in which case no row remains to run it with.
            if (GetQuestConfig(progress.ParentUid).IsEmptyRow)
                _objectives.RemoveObjective(progress.ParentUid ?? "", progress.Uid ?? "");
            else if (progress.State == (int)ObjectiveState.InProgress)
                StartFirstObjectiveAction(_objectives.GetObjectiveConfig(progress), progress);
        }
    }

    /// <summary>
    /// Once a quest has ended, its uid in the player's list says all that is needed, so its
    /// objective records go. An ended quest that has left the table has no rows to walk and is
    /// passed over.
    /// </summary>
    public void CleanUselessQuestData()
    {
        _player!.QuestProgress.Clear();
        foreach (string uid in _player.CompletedQuests.Concat(_player.ExpiredQuests))
            RemoveObjectives(GetQuestConfig(uid));
    }

    private void Init(IPlayer player)
    {
        // The old handlers come off before _player is replaced, since Restart needs the former
        // player to detach from it.
        Restart();
        _player = player;
        _inProgressQuests.Clear();
        _objectives.Init(player.ObjectivesProgress, _luaManager, _timeManager);
        // Must precede the validator, which calls GetQuest and so needs the rows.
        InitConfigs(_config, null);
        new QuestManagerValidator(_config, _playerManager, this).ValidateBackwardCampatibility();
        _objectives.RegisterConfigProvider(this);
        // Comes after this class is registered as the provider, because it asks _objectives for
        // the rows of saved records.
        ValidateInProgressQuests();
        CleanUselessQuestData();

        // Attached last, so changes made during the setup above don't reach the handlers.
        Config.Config.OnConfigUpdated += InitConfigs;
        _objectives.OnObjectiveCompleted += OnObjectiveCompleted;
        _objectives.OnObjectiveExpired += OnObjectiveExpired;
        player.ModalVisited += OnModalVisited;
        _screensManager!.OnScreenChanged += OnScreenChanged;
        _accountManager!.ProfileUpdated += OnProfileUpdated;
    }

    private void StartFirstObjectiveAction(QuestObjectiveConfig objective, PBObjectiveProgress progress)
    {
        if (HasObjectiveActionsToExecute(objective))
            _eventDispatcher.Send<ExecuteObjectiveActions, ObjectiveActionsData>(new ObjectiveActionsData(objective, progress));
    }

    /// <summary>
    /// Shared end of completed and expired quests; the caller picks the player's list. Dropping the
    /// records is what obliges Quest to answer from that list afterwards.
    /// </summary>
    private void End(Quest quest, List<string> endedQuests)
    {
        _inProgressQuests.Remove(quest.QuestUid);
        endedQuests.Add(quest.QuestUid);
        RemoveObjectives(quest.QuestConfig);
    }

    private void RemoveObjectives(QuestConfig quest)
    {
        foreach (QuestObjectiveConfig objective in quest.ObjectiveRows)
            _objectives.RemoveObjective(quest.Uid!, objective.Uid!);
    }

    private void OnObjectiveCompleted(PBObjectiveProgress progress)
    {
        // Rows and progress are looked up now, while the message itself goes out in the next
        // frame. The remaining objectives are checked without waiting for it.
        var message = _eventDispatcher.GetMessage<ObjectiveCompletedEvent>();
        message.Set(new ObjectiveData(_objectives.GetObjectiveConfig(progress), GetQuestConfig(progress.ParentUid), progress));
        _eventDispatcher.TriggerEventNextFrame(message);
        _objectives.ForceCheckObjectives();
    }

    private void OnObjectiveExpired(PBObjectiveProgress progress) =>
        UpdateQuestProgressForExpiration(GetQuest(progress.ParentUid));

    private void OnModalVisited(string name) => QuestsConditionsRefresh();

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        // ScreenType is tested as flags: a screen that shares any bit with Levels causes no
        // refresh.
        if ((screen & ScreenType.Levels) == 0)
            QuestsConditionsRefresh();
    }

    private void OnProfileUpdated(IPlayer player)
    {
        // An update of the same player needs no new setup.
        if (player == _player)
            return;

        Init(player);
        // Init has emptied the running quests, so this refresh starts those of the new player.
        QuestsConditionsRefresh();
    }
}
