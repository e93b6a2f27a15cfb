using Tilewind.App.Contexts;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Races.Standings;

/// <summary>A row of the streak race, on whose bar the dish of the current stage rides.</summary>
public sealed class FoodCarnivalPlayerView : RaceCompetitionPlayerView
{
    private CurrencyIconsLoader _currencyIconsLoader = null!;

    public override void InitWithContext(IContext context)
    {
        base.InitWithContext(context);
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
    }

    public override void Refresh(PlayerRowViewData row, int placeIndex, RaceCompetitionViewModel race)
    {
        base.Refresh(row, placeIndex, race);
        if (ProgressRenderer?.Image is { } image)
            _currencyIconsLoader.ShowStageIconAsync(image, race.RaceStageUid).Forget();
    }
}
