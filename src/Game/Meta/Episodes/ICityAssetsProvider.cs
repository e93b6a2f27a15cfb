
namespace Tilewind.Meta.Episodes;

/// <summary>The pictures of the place that the player restores.</summary>
public partial interface ICityAssetsProvider
{
    Sprite? GetSprite(string key, bool logError = true);
}
