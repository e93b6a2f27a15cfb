using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Shows the ribbon of the step that the player has reached.</summary>
public sealed class ButlerGiftContent : ContextedUiBehaviour
{
    /// <summary>The ribbon of each streak step.</summary>
    [Authored]
    internal List<SceneObject> _ribbons = [];

    private IButlerGiftManager? _butlerGiftManager;

    protected override void InitWithContextInternal(IContext context) =>
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        for (int i = 0; i < _ribbons.Count; i++)
            _ribbons[i].SetActive(i + 1 == _butlerGiftManager?.CurrentStreak);
    }
}
