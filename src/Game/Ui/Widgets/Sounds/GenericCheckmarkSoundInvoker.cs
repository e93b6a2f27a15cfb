using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>Lets a clip play the sound of a check mark.</summary>
public sealed class GenericCheckmarkSoundInvoker : QzvComponent
{
    public void PlayGenericCheckmarkSound() => AudioProxy.PlaySound("GenericCheckmarkSound");
}
