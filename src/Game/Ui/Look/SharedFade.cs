namespace Tilewind.Ui.Look;

/// <summary>Fades and locks what stands beside a modal's panel together with the panel.</summary>
public sealed class SharedFade : Component
{
    [Authored]
    internal UiGroup _panel = null!;

    [Authored]
    internal UiGroup _group = null!;

    protected override void OnLateFrame() => (_group.Alpha, _group.Interactable) = (_panel.Alpha, _panel.Interactable);
}
