using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Goals;

/// <summary>How a tile flies to the place where it appears.</summary>
public sealed record AppearAnimSettingsData(TileAsset targetTile, FxType fxType, GoalIconFlySettingsAsset settings);
