/*
 * Shows a card for each objective of DebugScreenController.LastQuestConfig, which the quest list
 * sets before it opens this panel. An objective with actions also gets a button that leads on to
 * them.
 */
using FBConfig;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;

namespace Tilewind.DevTools.Debugging.Quests;

/// <summary>Lists the objectives of the quest that was picked last.</summary>
internal sealed class DebugQuestObjectivesPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        QuestConfig quest = DebugScreenController.LastQuestConfig;
        for (int index = 0; index < quest.ObjectivesFbLength; index++)
        {
            QuestObjectiveConfig objective = quest.ObjectivesFb(index)!.Value;
            DebugRows card = rows.Card("Objective");
            card.Heading("Objective Uid: " + objective.Uid);
            card.Label("Complete Condition: " + objective.CompleteCondition);
            if (objective.ActionsLength > 0)
                card.Button("Actions", () => ShowActionsPanel(objective));
        }
    }

    private void ShowActionsPanel(QuestObjectiveConfig objective)
    {
        // ShowPanel takes only an id, and the action panel reads this value in its OnInit, so it
        // must be set first.
        DebugScreenController.LastQuestObjective = objective;
        DebugScreenController.ShowPanel(DebugPanels.QuestActions);
    }
}
