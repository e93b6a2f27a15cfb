using Tilewind.App.Contexts;

namespace Tilewind.Meta.Races;

/// <summary>The player's race; hidden while none is on.</summary>
public sealed class StartLevelRaceEventPanel : StartLevelEventPanel
{
    [Authored]
    internal SceneObject? _root;

    public override bool TryToShow(bool isRetry)
    {
        LazyInit();
        Hide();
        return false;
    }

    public override void Hide() => _root.OrNull()?.SetActive(false);

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
