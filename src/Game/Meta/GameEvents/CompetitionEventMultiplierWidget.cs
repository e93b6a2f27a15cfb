using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.Meta.GameEvents;

/// <summary>What won levels in a row are worth in a competition; hidden while none is on.</summary>
public sealed class CompetitionEventMultiplierWidget : ContextedUiBehaviour
{
    public void Refresh(bool showForEndedEvents) => OnHide();

    public void OnHide() => SceneObject.SetActive(false);

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
