/*
 * Registers the rush race's intro modal, which is the shared race intro template with no parts
 * added to it.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Races.Intros;

[DataAsset(Name)]
internal static class DiscoRushEventIntroConfig
{
    public const string Name = "GenericInfoModalConfig_DiscoRushEventIntro";

    public static GenericInfoModalConfig Build() => RaceEventIntroConfig.Of<RaceEventIntroContent>();
}
