/*
 * Decides whether the button is needed at all, by the same ShouldShowHud rule that DailyTriviaHud
 * later uses for its own visibility.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Trivia.Hud;

public sealed class DailyTriviaHudAssetReference(string assetName) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } = assetName;

    public bool ShouldBeInstantiated(IContext context) =>
        context.Resolve<DailyTriviaManager>().ShouldShowHud(context.Resolve<IScreensManager>().GetCurrentScreenType());
}
