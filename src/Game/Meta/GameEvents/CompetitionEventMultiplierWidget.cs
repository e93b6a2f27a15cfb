using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.Meta.GameEvents;

/// <summary>Shows the win streak's multiplier in a competition. Hidden while none runs.</summary>
public sealed class CompetitionEventMultiplierWidget : ContextedUiBehaviour
{
    public void Refresh(bool showForEndedEvents) => OnHide();

    public void OnHide() => SceneObject.SetActive(false);

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
