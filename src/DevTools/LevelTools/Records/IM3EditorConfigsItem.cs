using Tilewind.Match3.Model.Levels;

namespace Tilewind.DevTools.LevelTools.Records;

/// <summary>A group of controls that edits some of a level's settings.</summary>
public interface IM3EditorConfigsItem
{
    void SetUpUi();

    void LoadConfigsFrom(ILevel level);
}
