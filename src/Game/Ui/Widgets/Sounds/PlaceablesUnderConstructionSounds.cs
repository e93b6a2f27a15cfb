using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>The sounds that the clips of a placeable under construction call for.</summary>
public sealed class PlaceablesUnderConstructionSounds : QzvComponent
{
    public void PlayConstructionCompletedSound() => AudioProxy.PlaySound("Placeables_ConstructionCompleted");
}
