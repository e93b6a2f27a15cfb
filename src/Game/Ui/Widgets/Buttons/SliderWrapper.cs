using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>Reports the value of the slider on the same object when the player grabs it and lets it go.</summary>
public sealed class SliderWrapper : QzvComponent, IPressed, IReleased
{
    private UiSlider? _cachedSlider;

    public event Action<float>? OnStartDragEvent;

    public event Action<float>? OnEndDragEvent;

    public UiSlider CachedSlider =>
        _cachedSlider ??= SceneObject.Get<UiSlider>() ?? throw new InvalidOperationException($"'{Name}' has no slider");

    public float SliderValue
    {
        get => CachedSlider.Value;
        set => CachedSlider.Value = value;
    }

    public void OnPressed(PointerEvent e) => OnStartDragEvent?.Invoke(SliderValue);

    public void OnReleased(PointerEvent e) => OnEndDragEvent?.Invoke(SliderValue);

    protected override void OnDestroyed()
    {
        OnStartDragEvent = null;
        OnEndDragEvent = null;
    }
}
