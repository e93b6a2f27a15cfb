using FBConfig;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Promotions.Hud;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.Meta.Promotions;

/// <summary>Finds the mistakes in a promotion's row. The content build refuses such a row; the game leaves it out.</summary>
/// <param name="isProduct">Tells whether a uid is that of a product.</param>
public sealed class PromotionChecker(Func<string, bool> isProduct)
{
    private ExpressionChecker? _expressions;

    /// <summary>Returns the unknown templates and products of a row, each with what is wrong about it.</summary>
    public IEnumerable<(string Name, string Mistake)> FindUnknownNames(UnifiedPromotionConfigT row) =>
    [
        .. CheckTemplate<PromotionHudView>(row.HudPrefab),
        .. CheckTemplate<PromotionView>(row.ModalPrefab),
        .. CheckTemplate<BannerView>(row.BannerPrefab),
        .. CheckTemplate<IapPromotionView>(row.IapPrefab),
        .. from action in ActionsOf(row)
           from parameter in action.Params ?? []
           where parameter.Key == "store_item_uid" && !isProduct(parameter.Value ?? "")
           select (parameter.Value ?? "", $"Unknown product '{parameter.Value}'"),
    ];

    /// <summary>Returns the first mistake of a row, its conditions and actions included; null if it has none.</summary>
    public string? FindMistake(UnifiedPromotionConfigT row)
    {
        string?[] expressions =
            [row.StartCondition, row.EndCondition, row.AutoshowCondition, .. (row.ActivationCall ?? "").Split(';')];
        IEnumerable<string?> mistakes =
        [
            .. from expression in expressions
               where !string.IsNullOrWhiteSpace(expression)
               select (_expressions ??= new ExpressionChecker()).FindError(expression!),
            .. from item in ActionsOf(row)
               where SimpleActionController.GetAction(item.Action, useFallback: false) is null
               select $"Unknown action '{item.Action}'",
            .. FindUnknownNames(row).Select(static unknown => unknown.Mistake),
        ];
        return mistakes.FirstOrDefault(static mistake => mistake is not null);
    }

    private static IEnumerable<ActionItemT> ActionsOf(UnifiedPromotionConfigT row) =>
        [.. row.AutoshowActions ?? [], .. row.HudActions ?? [], .. row.BannerActions ?? []];

    private IEnumerable<(string Name, string Mistake)> CheckTemplate<TView>(string? name)
        where TView : Component
    {
        if (string.IsNullOrWhiteSpace(name))
            yield break;

        if (Templates.Get(name.Trim()) is not { } template)
            yield return (name, $"Unknown template '{name}'");
        else if (template.Get<TView>() is not { } view)
            yield return (name, $"Template '{name}' has no {typeof(TView).Name}");
        else if (view is IProductSeller seller && !isProduct(seller.StoreItemUid))
            yield return (name, $"Template '{name}' sells the unknown product '{seller.StoreItemUid}'");
    }
}
