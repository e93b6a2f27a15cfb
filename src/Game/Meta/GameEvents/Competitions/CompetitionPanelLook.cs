/*
 * Builds the panel's two picture templates, a trophy for the HUD icon and a chest for the chest
 * icon. Build has Picture make each one as a square root holding a single icon.
 */
using System.Numerics;
using Tilewind.Levels.Characters;
using Tilewind.Meta.Races;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The pictures that a competition shows in the panel of the start-level modal.</summary>
[DataAsset("starcup_" + RaceEventVisualConfig.AssetName)]
internal static class CompetitionPanelLook
{
    private const float PictureSize = 120;

    public static RaceEventVisualConfig Build() =>
        new() { Templates = { Picture(GameEventResKeys.HudIcon, "trophy"), Picture(GameEventResKeys.ChestIcon, "chest") } };

    /// <summary>
    /// The key names both the root object and the pair that holds it.
    /// </summary>
    private static StringSceneObjectPair Picture(string key, string picture)
    {
        var ui = new UiBuilder();
        SceneObject root = ui.Root(key, new Vector2(PictureSize));
        ui.Icon(root, "Picture", picture, PictureSize);
        return new StringSceneObjectPair { Key = key, Value = root };
    }
}
