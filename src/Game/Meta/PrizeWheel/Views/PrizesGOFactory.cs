using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Components;

namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>Makes the view of any prize, from one template for each prize type.</summary>
public sealed class PrizesGOFactory : QzvComponent
{
    [Authored]
    internal List<PrizeTemplate> _templates = [];

    private readonly Dictionary<string, string?> _spritesSet = [];

    /// <summary>Makes boosters show their thumbnails instead of their currency icons.</summary>
    public void ProvideAdditionalSprites(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Contains(typeof(BoosterConfig)) == false)
            return;

        _spritesSet.Clear();
        foreach (BoosterConfig booster in config.Get<BoosterConfig>()?.Values ?? [])
            _spritesSet[booster.Uid] = booster.Thumbnail;
    }

    /// <summary>Returns a new view under the parent; an empty object if the prize's type has no template.</summary>
    public SceneObject Create(Prize prize, bool showNumber, Transform parent)
    {
        SceneObject made = _templates.Find(entry => entry.Type == prize.Type)?.Template is { } template
            ? Templates.Copy(template, parent, active: true)
            : new SceneObject("Prize", parent);
        if (made.GetInChildren<GachaItemView>(includeInactive: true) is not { } view)
        {
            EngineLog.Error($"Missing GachaItemView for {prize.Type}", this);
            return made;
        }

        view.Setup(prize, showNumber);
        view.SetupBuddyCard(prize.IsGiftCard, regular: prize.ExtraUid.Contains("regular", StringComparison.Ordinal));
        if (prize.TypeData.Length > 0)
            view.SetupAsyncImage(_spritesSet.GetValueOrDefault(prize.TypeData) ?? $"icon_{prize.TypeData}");

        return made;
    }
}
