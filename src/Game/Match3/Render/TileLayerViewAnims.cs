namespace Tilewind.Match3.Render;

/// <summary>The animations of a tile layer's view.</summary>
public enum TileLayerViewAnims
{
    Destroy = 0,
    Unapply = 1,
    CustomAppear = 3,
    TapFeedback = 4,
    Preview = 5,
    Preactivated = 6,
    FormationIntro = 7,
    FormationByBoltIntro = 8,
    BoltCombo = 9,
    Swap = 10,
}
