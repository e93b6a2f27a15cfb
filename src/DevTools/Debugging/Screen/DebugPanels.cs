/*
 * Maps panel ids to the controller classes that implement them. Menu holds the entries of the main
 * menu, while Find also knows the two quest panels, which are absent from Menu and need a quest or
 * objective picked beforehand. Find falls back to a search of Menu, so a new entry there is found
 * without further changes. Ids are compared exactly: "Wallet" gives DebugWalletPanelController,
 * but "wallet" matches no entry, and the default tuple's null Controller is returned.
 */
using Tilewind.DevTools.Debugging.Benches;
using Tilewind.DevTools.Debugging.Levels;
using Tilewind.DevTools.Debugging.Panels;
using Tilewind.DevTools.Debugging.Quests;
using Tilewind.DevTools.Debugging.Saves;

namespace Tilewind.DevTools.Debugging.Screen;

/// <summary>All panels of the debug screen, by id.</summary>
internal static class DebugPanels
{
    /// <summary>
    /// The panel reads LastQuestConfig when it opens, so code that shows this id sets that value
    /// first, as DebugQuestsEvaluationPanelController does.
    /// </summary>
    public const string QuestObjectives = "quest objectives";
    /// <summary>
    /// Likewise depends on LastQuestObjective, which DebugQuestObjectivesPanelController sets
    /// before it shows this id.
    /// </summary>
    public const string QuestActions = "quest actions";

    /// <summary>The panels of the main menu, in its order.</summary>
    public static IReadOnlyList<(string Id, Type Controller)> Menu { get; } =
    [
        ("Levels", typeof(DebugMatch3PanelController)),
        ("Replay", typeof(DebugReplayLevelPanelController)),
        ("Scenes", typeof(DebugSceneCompletionPanelController)),
        ("Save slots", typeof(DebugSavesPanelController)),
        ("Progress", typeof(DebugProgressPanelController)),
        ("Profile", typeof(DebugProfileDataPanelController)),
        ("Wallet", typeof(DebugWalletPanelController)),
        ("Boosters", typeof(DebugBPPanelController)),
        ("Quests", typeof(DebugQuestsEvaluationPanelController)),
        ("Daily tasks", typeof(DebugDailyTasksController)),
        ("Daily login", typeof(DebugDailyLoginController)),
        ("Daily trivia", typeof(DebugDailyTriviaPanelController)),
        ("Social", typeof(DebugSocialController)),
        ("Tutorials", typeof(DebugTutorialPanelController)),
        ("Ads", typeof(DebugAdsPanelController)),
        ("Deep links", typeof(DebugDeepLinkPanelController)),
        ("Analytics", typeof(DebugAnalyticsPanelController)),
        ("Vibrations", typeof(DebugVibrationsPanelController)),
        ("Event system", typeof(DebugEventSystemPanelController)),
        ("Extras", typeof(DebugExtraPanelController)),
        ("Tests", typeof(DebugTestsPanelController)),
        ("RPC scripts", typeof(DebugRpcScriptsPanelController)),
        ("Scroll animations", typeof(DebugScrollAnimTestController)),
        ("List sandbox", typeof(DebugSandboxPanelController)),
    ];

    /// <summary>Returns the class of a panel, or null for an unknown id.</summary>
    public static Type? Find(string id) => id switch
    {
        QuestObjectives => typeof(DebugQuestObjectivesPanelController),
        QuestActions => typeof(DebugQuestActionPanelController),
        _ => Menu.FirstOrDefault(panel => panel.Id == id).Controller,
    };
}
