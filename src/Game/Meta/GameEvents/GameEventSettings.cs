using Tilewind.Meta.GameEvents.CompetitionScreens.Art;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.GameEvents;

/// <summary>How a timed event looks.</summary>
public class GameEventSettings
{
    /// <summary>The text id of the name of the figure that announces a change of league; empty for none.</summary>
    public string MainCharacterNameLocalizationUid { get; set; } = "";

    /// <summary>The figure's clip for a promotion.</summary>
    public string PromotionAnimationName { get; set; } = "";

    /// <summary>The figure's clip for a demotion.</summary>
    public string DemotionAnimationName { get; set; } = "";

    public EventGenericModalPaletteSettings EventGenericModalPaletteSettings { get; set; }

    /// <summary>The two cell backgrounds of the event's boards.</summary>
    public Sprite?[]? CellBgs { get; set; }

    /// <summary>The palette for the modals of the event's levels; null for the default.</summary>
    public IPalette? Palette { get; set; }

    /// <summary>The names of the pictures that plain tiles can wear during the event.</summary>
    public List<TileKindSpritePair>? NormalTileReskin { get; set; }

    /// <summary>Covers the screen on the way to the event's map.</summary>
    public TransitionPrefab? TransitionPrefab { get; set; }
}
