using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Currencies;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>Fills an event's info layout with the prizes of the highest league.</summary>
public sealed class CompetitionInfoLayoutGenericInitializable : ContextedUiBehaviour
{
    /// <summary>The rewards of the top places, starting with the first. Further places are not shown.</summary>
    [Authored]
    internal UIRewardComponent[] _fireLeagueTopRewards = [];

    /// <summary>Shows the first item of the first prize.</summary>
    [Authored]
    internal UiImage? _topRewardImage;

    private IGameEventManager _gameEventManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;

    /// <summary>Does nothing for a uid that names no competition.</summary>
    public void Init(string gameEventUid)
    {
        LazyInit();
        if (_gameEventManager.FindGameEventByUid(gameEventUid) is not CompetitionGameEvent gameEvent)
            return;

        for (int place = 0; place < gameEvent.GetPrizePlaceCount(); place++)
        {
            Dictionary<string, int>? reward = gameEvent.GetOrderedRewardForPlace(League.Fire, place, out List<string>? ordering);
            _fireLeagueTopRewards.ElementAtOrDefault(place)
                ?.SetupReward(gameEvent is SideMapGameEvent ? reward : WithoutPhysicalRewards(reward), ordering);
            if (place == 0 && _topRewardImage is not null && ordering is [var firstUid, ..])
                ShowTopRewardAsync(firstUid).Forget();
        }
    }

    internal static Dictionary<string, int>? WithoutPhysicalRewards(Dictionary<string, int>? reward) =>
        reward?.Where(static item => !InventoryItems.OrderOfPhysicalRewards.Contains(item.Key)).ToDictionary();

    protected override void InitWithContextInternal(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
    }

    private async Task ShowTopRewardAsync(string currencyUid) =>
        _topRewardImage.Show(await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(currencyUid, logError: true));
}
