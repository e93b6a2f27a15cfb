namespace Tilewind.Match3.Model.Settings;

/// <summary>The causes of a board shake.</summary>
public enum ShakeSettingsType
{
    ClearBoard = 0,
    BoltBomb = 1,
    BombBomb = 2,
    Bomb = 3,
    BoltBolt = 4,
    TukTuk = 5,
    VerticalBooster = 6,
    HorizontalBooster = 7,
    DynamiteBox = 8,
}
