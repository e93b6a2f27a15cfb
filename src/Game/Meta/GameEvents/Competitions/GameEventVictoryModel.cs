using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The page that celebrates a won event.</summary>
public sealed class GameEventVictoryModel(GameEventBase gameEvent) : GenericTutorialModel
{
    public override string ConfigName => "GenericTutorialModalConfig_GameEventVictory";

    public GameEventBase GameEvent => gameEvent;
}
