using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>The sounds that the clips of a placeable without its blueprint call for.</summary>
public sealed class PlaceablesWaitingForBlueprintSounds : QzvComponent
{
    public void PlayVisitButtonAppearingSound() => AudioProxy.PlaySound("Placeables_VisitButtonAppearing");
}
