using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Explains the gifts for wins in a row.</summary>
public sealed class ButlerGiftIntroModel : GenericInfoModel
{
    public override string ConfigName => ButlerGiftIntroConfig.Name;

    public override string Name => nameof(ButlerGiftIntroModel);
}
