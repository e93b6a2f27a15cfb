namespace Tilewind.Ui.Modals.Generic;

/// <summary>Tells a player who has won every level that more are coming.</summary>
public sealed class EndOfContentModel : GenericInfoModel
{
    public override string ConfigName => EndOfContentModalConfig.Name;

    public override string Name => nameof(EndOfContentModel);
}
