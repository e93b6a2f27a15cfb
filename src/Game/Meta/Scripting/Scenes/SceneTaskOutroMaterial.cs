using System.Numerics;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Bleaches a worn picture while it is wiped away.</summary>
[DataAsset(nameof(IEpisodeSceneResourceManager.SceneTaskOutro))]
internal static class SceneTaskOutroMaterial
{
    public static DrawEffect Build() => new("lighten") { ["_Glow"] = new Vector4(1.5f, 0, 0, 0) };
}
