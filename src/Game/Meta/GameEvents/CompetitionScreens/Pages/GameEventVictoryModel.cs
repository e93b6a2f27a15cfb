/*
 * Ties a won event to the victory page that GameEventVictoryConfig builds. It hands the page only
 * the event's uid, so GameEventVictoryContent looks the event up again.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>The page that celebrates a won event.</summary>
public sealed class GameEventVictoryModel : GenericTutorialModel
{
    private readonly GameEventBase _gameEvent;

    public GameEventVictoryModel(GameEventBase gameEvent) => (_gameEvent, EventUid) = (gameEvent, gameEvent.Uid);

    public override string ConfigName => GameEventVictoryConfig.Name;

    public override void OnSetupContent(SceneObject content) => content.Get<GameEventVictoryContent>()?.Setup(_gameEvent.Uid);
}
