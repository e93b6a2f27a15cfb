using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Shows the intro of the card collection and holds the map's flow until it has closed.</summary>
public sealed class CollectionIntro : FlowTutorialStep
{
    private ICollectionManager _collectionManager = null!;

    protected override void OnInit(IContext context) => _collectionManager = context.Resolve<ICollectionManager>();

    protected override bool IsEnterConditionInternal() => _collectionManager.ShouldShowIntro;

    protected override bool IsExitConditionInternal() => false;

    protected override IEnumerator ExecuteInternal()
    {
        bool isHidden = false;
        _collectionManager.ShowIntroModal(() => isHidden = true);
        yield return Wait.Until(() => isHidden);
    }
}
