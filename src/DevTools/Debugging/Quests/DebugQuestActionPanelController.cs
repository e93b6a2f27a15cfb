/*
 * Shows a card with the uid and condition of each action in
 * DebugScreenController.LastQuestObjective. DebugQuestObjectivesPanelController sets that value
 * just before it opens this panel, and an objective without actions leaves the panel empty.
 */
using FBConfig;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;

namespace Tilewind.DevTools.Debugging.Quests;

/// <summary>Lists the actions of the objective that was picked last.</summary>
internal sealed class DebugQuestActionPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        QuestObjectiveConfig objective = DebugScreenController.LastQuestObjective;
        for (int index = 0; index < objective.ActionsLength; index++)
        {
            ObjectiveAction action = objective.Actions(index)!.Value;
            DebugRows card = rows.Card("Action");
            card.Heading("Action Uid: " + action.Uid);
            card.Label("Condition: " + action.Condition);
        }
    }
}
