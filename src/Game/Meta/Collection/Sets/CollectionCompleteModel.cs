using FBConfig;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>Shows all cards of a completed set with its reward.</summary>
public sealed class CollectionCompleteModel(IEnumerable<CollectionCardsConfig> cards, IReadOnlyList<DictStringIntT> rewards)
    : GenericTutorialModel
{
    public override string ConfigName => CollectionCompleteConfig.Name;

    public override void OnSetupContent(SceneObject content) =>
        content.Get<CollectionCompleteContent>()?.SetupAsync(cards, rewards).Forget();
}
