/*
 * Gives level controllers one component from which to read the objects of the level screen, and
 * contains no logic of its own. The properties start as null despite their non-nullable types, so
 * they must be filled before a controller reads them.
 */
using Tilewind.Core.Components;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Resources;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Play;

/// <summary>Holds the references into the level screen's template that the level controllers need.</summary>
public sealed class LevelControllerReferenceProxy : QzvComponent
{
    /// <summary>
    /// The field: target puts the attribute on the compiler-generated backing field, not on the
    /// property; a plain [Authored] would mark the property instead.
    /// </summary>
    [field: Authored]
    public ViewCamera LevelCamera { get; internal set; } = null!;

    [field: Authored]
    public LevelTitle LevelTitle { get; internal set; } = null!;

    /// <summary>Opens the menu in the level.</summary>
    [field: Authored]
    public UiButton MenuButton { get; internal set; } = null!;

    [field: Authored]
    public TilesResources TileResources { get; internal set; } = null!;

    [field: Authored]
    public TileResourceSelector TilesResourcesExtra { get; internal set; } = null!;

    [field: Authored]
    public M3Settings M3Settings { get; internal set; } = null!;

    [field: Authored]
    public LevelRevealer LevelRevealer { get; internal set; } = null!;

    [field: Authored]
    public LevelSkipper LevelSkipper { get; internal set; } = null!;

    [field: Authored]
    public LevelExitMenuController LevelExitMenuController { get; internal set; } = null!;

    [field: Authored]
    public StagePaletteApplier StagePaletteApplier { get; internal set; } = null!;

    [field: Authored]
    public UiScaler CanvasScaler { get; internal set; } = null!;

    /// <summary>
    /// This setter and the one of EventTitle are public, so code outside this assembly can assign
    /// them, unlike the internal setters above.
    /// </summary>
    [field: Authored]
    public PaletteApplier PaletteApplier { get; set; } = null!;

    /// <summary>Shows the title of a running event.</summary>
    [field: Authored]
    public UiText EventTitle { get; set; } = null!;
}
