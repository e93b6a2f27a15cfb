using Tilewind.App.Contexts;

namespace Tilewind.Levels.Screens;

/// <summary>Chooses the background behind the board.</summary>
public interface IBackgroundImageGetter
{
    void InitializeByContext(IContext context);

    SceneObject? GetPrefab();

    /// <summary>Whether the background has changed since it was last returned.</summary>
    bool ShouldRefreshBg();
}
