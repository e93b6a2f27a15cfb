using Tilewind.Core.Components;

namespace Tilewind.Levels.Help;

/// <summary>The base of what a slider beside it moves.</summary>
public abstract class SliderControllerBase : QzvComponent
{
    protected UiSlider? Slider { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Slider = SceneObject.Get<UiSlider>();
    }
}
