/*
 * Maps parameterless methods to fixed sound ids and hands them to AudioProxy. The component keeps
 * no state, so calls may come in any order, and a repeated call requests its sound again.
 */
using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>The sounds that the clips of a placeable's inauguration call for.</summary>
public sealed class PlaceablesWaitingForInagurationSounds : QzvComponent
{
    public void PlayPaintBrushSound() => AudioProxy.PlaySound("Placeables_PaintBrush");

    public void PlayAccordionSound() => AudioProxy.PlaySound("Placeables_Accordion");

    public void PlayFireworkSound() => AudioProxy.PlaySound("Placeables_Firework");

    public void PlayHeartSound() => AudioProxy.PlaySound("Placeables_Heart");

    public void PlayInagurationCheckMarkSound() => AudioProxy.PlaySound("Placeables_InagurationCheckMark");
}
