/*
 * Touches cells of a play stage and checks when the help card for tiles opens, what it names and
 * when it closes. AddPanel puts the card on the canvas and connects it to the play's context; the
 * tests then place a tile, touch its cell and run the stage. A last test goes through the help
 * settings and looks up their texts.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Templating;
using Engine.Ui;
using Tilewind.Config;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Levels.Help;

public class TileHelpTests
{
    private static readonly Vector2 s_cell = new(2, 2);

    /// <summary>
    /// The crate and the watermelon answer a touch of 0.1 seconds, while a bomb needs the long one
    /// of 1.3 seconds. A simple tile is not explained even then. A null name means that the card
    /// stays closed.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Sticker, 0.1, "Crate")]
    [InlineData(TileAsset.Watermelon, 0.1, "Watermelon")]
    [InlineData(TileAsset.Bomb, 1.3, "Bomb")]
    [InlineData(TileAsset.Bomb, 0.1, null)]
    [InlineData(TileAsset.Simple, 1.3, null)]
    public void A_touch_explains_what_it_finds(TileAsset asset, double seconds, string? name)
    {
        using var play = new PlayStage();
        TileMechanicHelpPanel panel = AddPanel(play);
        // For the simple case the tile that the board already has in this cell is used.
        if (asset != TileAsset.Simple)
            play.Place(s_cell, asset);

        play.Touch(s_cell, seconds);
        play.Stage.Run(0.4);

        Assert.Equal(name is not null, panel._canvas.Enabled);
        Assert.Equal(name ?? "", panel._nameText.Text);
    }

    [Fact]
    public void The_next_touch_hides_it_and_so_does_time()
    {
        using var play = new PlayStage();
        TileMechanicHelpPanel panel = AddPanel(play);
        play.Place(s_cell, TileAsset.Sticker);

        play.Touch(s_cell);
        play.Stage.Run(0.5);
        // Touching the same cell while the card is open closes it and does not open it afresh.
        play.Touch(s_cell);
        play.Stage.Run(0.5);
        Assert.False(panel._canvas.Enabled);

        play.Stage.Run(1.5);
        play.Touch(s_cell);
        play.Stage.Run(4);
        // Still open 4 seconds after the touch and closed after 5.5, so the card's own time limit
        // lies between the two.
        Assert.True(panel._canvas.Enabled);
        play.Stage.Run(1.5);
        Assert.False(panel._canvas.Enabled);
    }

    [Fact]
    public void Everything_has_its_texts()
    {
        using var play = new PlayStage();
        var texts = new LocalizationManager(coroutineExecutor: null);
        texts.SetConfig(play.Get<IConfig>(), updatedConfigs: null);
        // Joins the entries for tiles and for cells, so that both kinds are checked in one pass.
        IEnumerable<MechanicHelpInfo> infos =
            [.. TileMechanicHelpSettings.All.TileInfo, .. TileMechanicHelpSettings.All.CellInfo];
        // Both texts must exist, but the failure message gives the description key even when it is
        // the name that is missing.
        Assert.All(infos, info => Assert.True(
            texts.ContainsLocalizableText(
                info.NameLocKey) && texts.ContainsLocalizableText(info.DescriptionLocKey), info.DescriptionLocKey));
    }

    private static TileMechanicHelpPanel AddPanel(PlayStage play)
    {
        new LocalizationManager(coroutineExecutor: null).SetConfig(play.Get<IConfig>(), updatedConfigs: null);
        SceneObject template = Templates.Get("TileMechanicHelpPanel")!;
        SceneObject card = Templates.Copy(template, play.Stage.Canvas.Transform, active: true);
        ((UiRect)card.Transform).AnchoredPosition = new Vector2(0, -880);
        var panel = card.Get<TileMechanicHelpPanel>()!;
        // Defaults are restored before the context is handed over, so the reset cannot undo
        // anything the initialization sets up.
        panel.ResetDefaults();
        panel.InitializeByContext(play.Context);
        return panel;
    }
}
