/*
 * Builds the non-picture contents of the packs of two side maps, keyed by the ids isles and
 * voyage. Names lists the prefabs on offer, and Build picks the info layout or the chest from the
 * part of the name after the id. BuildSettings joins the level sets with the cell pictures and a
 * background theme. An id also becomes part of level uids, picture names and text ids, so renaming
 * one affects all of these.
 */
using Tilewind.Levels.Screens;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Themes;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>
/// The contents of the two side maps' packs besides pictures: level sets, backgrounds, the chest and the rules.
/// </summary>
[TemplateFamily]
public static class SideMapPacks
{
    /// <summary>The weekend's side map.</summary>
    public const string Isles = "isles";

    /// <summary>The rounds after the last level.</summary>
    public const string Voyage = "voyage";

    // Both are prime; see SideMapLevelOrder.
    private const int IslesLevels = 11;
    private const int VoyageLevelsPerSet = 13;

    /// <summary>
    /// Has to match the number of steps that BuildInfoLayout adds, which pass indexes 0 to 2.
    /// </summary>
    private const int InfoSteps = 3;

    /// <summary>
    /// Two ids times two keys give four names, each with the id before the first underscore, where
    /// Build splits.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        .. from id in (string[])[Isles, Voyage]
           from key in (string[])[GameEventResKeys.LeaderboardRewardPrefab, GameEventResKeys.InfoLayoutMain]
           select $"{id}_{key}",
    ];

    /// <summary>
    /// Splits at the first underscore only, so a key may contain underscores but an id may not. A
    /// name that does not end in the layout key gets the chest.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => name.Split('_', 2) is [var id, GameEventResKeys.InfoLayoutMain]
        ? BuildInfoLayout(ui, id)
        : BuildChest(ui, name);

    /// <summary>
    /// The two voyage sets share one location and number on: outbound holds voyage1 to voyage13,
    /// homeward voyage14 to voyage26. An unknown id gives an empty list.
    /// </summary>
    public static IReadOnlyList<SideMapLevelsConfig> GetLevelSets(string id) => id switch
    {
        Isles => [Levels(Isles, Isles, first: 1, IslesLevels)],
        Voyage =>
        [
            Levels("outbound", Voyage, first: 1, VoyageLevelsPerSet),
            Levels("homeward", Voyage, first: VoyageLevelsPerSet + 1, VoyageLevelsPerSet),
        ],
        _ => [],
    };

    internal static EndGameEventSettings BuildSettings(string id) => new()
    {
        LevelsConfigs = GetLevelSets(id),
        CellBgs = [LookPictures.Find("floor_a"), LookPictures.Find("floor_b")],
        Theme = new ThemeDefinition
        {
            themeMapping =
                [new(ThemePlacementId.Level_BG, LevelBackgroundTemplate.Build(new UiBuilder(), $"{id}_level_background"))],
        },
    };

    private static SideMapLevelsConfig Levels(string name, string location, int first, int count) =>
        new(name, [.. Enumerable.Range(first, count).Select(number => new SideMapLevelConfig($"{location}{number}"))]);

    private static SceneObject BuildChest(UiBuilder ui, string name)
    {
        SceneObject root = ui.Root(name);
        ui.Icon(root, "Chest", "chest_gold", 210);
        return root;
    }

    private static SceneObject BuildInfoLayout(UiBuilder ui, string id)
    {
        SceneObject page = ui.TutorialPage($"GAMEEVENT_{id.ToUpperInvariant()}_NAME");
        ui.Icon(ui.TutorialStep(page, 0, InfoSteps, "SIDE_MAP_INFO_ROUNDS").Picture, "Map", "map", 200);
        ui.Icon(
            ui.TutorialStep(page, 1, InfoSteps, "SIDE_MAP_INFO_SCORE").Picture, "Score", $"{id}_{GameEventResKeys.Icon}", 200);
        ui.Icon(ui.TutorialStep(page, 2, InfoSteps, "SIDE_MAP_INFO_PRIZES").Picture, "Chest", "chest_gold", 200);
        return page;
    }
}
