using Engine.Devices;
using Tilewind.App.Contexts;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Terms;

/// <summary>Makes the button on its object open a page in the browser.</summary>
public class WebPageOpener : ContextedUiBehaviour
{
    [Authored]
    internal string _url = "";

    public virtual string URL => _url;

    public virtual void OpenWebPage() => OtherPrograms.Open(URL);

    protected override void OnStarted() => SceneObject.Get<UiButton>().AddOnClick(OpenWebPage);

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
