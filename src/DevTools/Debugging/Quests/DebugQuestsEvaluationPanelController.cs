/*
 * Starts the path from quests to their objectives and on to their actions. Conditions and progress
 * are evaluated once, while OnInit builds the cards, so a card doesn't follow later changes.
 */
using FBConfig;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.Quests;

namespace Tilewind.DevTools.Debugging.Quests;

/// <summary>Lists the quests with their enable conditions. The button of a quest in progress is green.</summary>
internal sealed class DebugQuestsEvaluationPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        var questManager = Resolve<QuestManager>();
        // Without a quest config the loop runs over an empty list and the panel stays blank.
        foreach (QuestConfig quest in Config.Get<QuestConfig>()?.Values ?? [])
        {
            DebugRows card = rows.Card("Quest");
            card.Heading("Quest Uid: " + quest.Uid);
            card.Label("Enable Condition: " + quest.EnableCondition);
            card.Label("Enable Condition Result: " + questManager.IsQuestEnableConditionSatisfied(quest));
            UiButton showMore = card.Button("Objectives", () => ShowObjectivesPanel(quest));
            if (questManager.IsQuestInProgress(quest))
                showMore.Face!.Color = DebugLayout.Green;
        }
    }

    private void ShowObjectivesPanel(QuestConfig quest)
    {
        // The objectives panel reads this in its OnInit, so it has to be set before ShowPanel.
        DebugScreenController.LastQuestConfig = quest;
        DebugScreenController.ShowPanel(DebugPanels.QuestObjectives);
    }
}
