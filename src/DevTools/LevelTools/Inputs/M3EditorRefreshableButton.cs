using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>A button whose state depends on the level being edited.</summary>
public abstract class M3EditorRefreshableButton : QzvComponent
{
    public abstract void RefreshState(ILevel? level);
}
