/*
 * Keeps a badge count equal to the number of objectives of one quest that are in the state Done.
 * Init hooks three quest messages, whose handlers pass the quest's uid to Refresh. Refresh counts
 * afresh from the quest states instead of adding or subtracting, so a repeated message does not
 * distort the count.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Quests;

namespace Tilewind.Services.Notifiers;

/// <summary>Counts the objectives of the travel-badge quest whose reward can be claimed.</summary>
public sealed class BadgeQuestCompletionNotifier : BaseNotifier
{
    public const string BadgesQuestUid = "travel_badge";

    private IQuestObjectiveStates? _quests;
    private IEventDispatcher? _dispatcher;

    /// <summary>The count is first taken at the next message about the quest.</summary>
    public void Init(IContext context)
    {
        _quests = context.Resolve<IQuestObjectiveStates?>(allowNull: true);
        _dispatcher = context.Resolve<IEventDispatcher>();
        // Drops the listeners of an earlier Init, so that a second call does not register the
        // handlers twice.
        _dispatcher.Unsubscribe(this);
        _dispatcher.AddListener<QuestStartedEvent>(OnQuestStarted);
        _dispatcher.AddListener<ObjectiveCompletedEvent>(OnObjectiveCompleted);
        _dispatcher.AddListener<ObjectiveClaimedEvent>(OnObjectiveClaimed);
    }

    public override void DeInit() => _dispatcher?.Unsubscribe(this);

    private void OnQuestStarted(QuestStartedEvent message) => Refresh(message.Arg0.QuestConfig.Uid);

    private void OnObjectiveCompleted(ObjectiveCompletedEvent message) => Refresh(message.Arg0.QuestConfig.Uid);

    private void OnObjectiveClaimed(ObjectiveClaimedEvent message) => Refresh(message.Arg0.QuestId);

    private void Refresh(string? questUid)
    {
        if (questUid != BadgesQuestUid || _quests is null)
            return;

        int done = _quests.GetObjectiveStates(BadgesQuestUid).Count(static state => state == ObjectiveState.Done);
        // The number serves as count and as reward count: 2 objectives done give 2 and 2, which
        // puts the badge in its reward look, and none done clears both.
        SetNotifier(done, done);
    }
}
