using Tilewind.Core.Components;

namespace Tilewind.DevTools.LevelTools.Overlays;

/// <summary>Shows the number of a cell's spawner.</summary>
public sealed class DebugSpawnerRenderer : QzvComponent
{
    [Authored]
    internal UiText _debugIndexText = null!;

    public void SetSpawnerView(int spawnerIndex) => _debugIndexText.Text = $"{spawnerIndex}";
}
