using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Goals;

/// <summary>How a tile flies to the place where it appears.</summary>
public sealed record AppearAnimSettingsData(TileAsset targetTile, FxType fxType, GoalIconFlySettingsAsset settings);
