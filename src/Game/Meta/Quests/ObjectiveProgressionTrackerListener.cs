/*
 * Subscribes to the dispatcher and unpacks each message into a call of
 * PlayerObjectivesManager.TrackProgress.
 */
using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Passes every <see cref="TrackObjectiveProgressEvent"/> on to the objectives.</summary>
public sealed class ObjectiveProgressionTrackerListener
{
    private PlayerObjectivesManager _objectives = null!;

    public void Init(IEventDispatcher dispatcher, PlayerObjectivesManager objectives)
    {
        _objectives = objectives;
        // Removing first lets Init run again on the same dispatcher without a second subscription,
        // which would count each action twice.
        dispatcher.RemoveListener<TrackObjectiveProgressEvent>(OnProgress);
        dispatcher.AddListener<TrackObjectiveProgressEvent>(OnProgress);
    }

    private void OnProgress(TrackObjectiveProgressEvent message) =>
        _objectives.TrackProgress(message.Arg0.EventName, message.Arg0.Progress, message.Arg0.Params);
}
