using System.Numerics;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Lights a restored picture while it is revealed.</summary>
[DataAsset(nameof(IEpisodeSceneResourceManager.SceneTaskIntro))]
internal static class SceneTaskIntroMaterial
{
    public static DrawEffect Build() => new("glow") { ["power"] = new Vector4(0.15f, 0, 0, 0) };
}
