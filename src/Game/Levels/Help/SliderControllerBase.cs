using Tilewind.Core.Components;

namespace Tilewind.Levels.Help;

/// <summary>Base class for components that are driven by a slider.</summary>
public abstract class SliderControllerBase : QzvComponent
{
    protected UiSlider? Slider { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Slider = SceneObject.Get<UiSlider>();
    }
}
