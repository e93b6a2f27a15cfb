using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Sells the smallest pack of a booster for coins.</summary>
public sealed class OutOfMovesBoosterOfferController
    : BaseModalsController<IOutOfMovesBoosterOfferViewPresenter>, IOutOfMovesBoosterOfferController
{
    private IConfig _config = null!;
    private int _extraMoves;
    private Action? _onCancel;
    private Action? _onPurchase;
    private Stage _paletteStage;
    private string _purchasePath = "";
    private IAPStoreVirtualItemPackDescription? _virtualItemPack;
    private IAPStoreVirtualItemPackConfig _virtualItemPacksConfig;

    public void SetupBooster(
        string boosterUid, Action? onPurchase, Action? onCancel, Stage paletteStage, int extraMoves, string purchasePath)
    {
        _onPurchase = onPurchase;
        _onCancel = onCancel;
        _paletteStage = paletteStage;
        _extraMoves = extraMoves;
        _purchasePath = purchasePath;
        FindBoosterPack(boosterUid);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _config = context.Resolve<IConfig>();
    }

    private void FindBoosterPack(string boosterUid)
    {
        _virtualItemPack = null;
        _virtualItemPacksConfig = (_config.Get<IAPStoreVirtualItemPackConfig>()?.Values ?? [])
            .FirstOrDefault(row => row.ItemUid == boosterUid);
        if (_virtualItemPacksConfig.IsNull())
        {
            QzvDebug.LogError(LogCat.General, "Missing config for: " + boosterUid);
            return;
        }

        for (int i = 0; i < _virtualItemPacksConfig.PacksFbLength; i++)
        {
            if (_virtualItemPacksConfig.PacksFb(i) is { } pack && !(pack.Amount >= _virtualItemPack?.Amount))
                _virtualItemPack = pack;
        }
    }
}
