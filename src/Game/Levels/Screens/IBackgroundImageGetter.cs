using Tilewind.App.Contexts;

namespace Tilewind.Levels.Screens;

/// <summary>Says what lies behind the board.</summary>
public interface IBackgroundImageGetter
{
    void InitializeByContext(IContext context);

    SceneObject? GetPrefab();

    /// <summary>Whether another background belongs there than the last time.</summary>
    bool ShouldRefreshBg();
}
