using Tilewind.App;
using Tilewind.App.Contexts;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Reports which link of a text was clicked, and opens it if that is allowed.</summary>
public sealed class TextHyperlinksClickHandler : ContextedUiBehaviour, IClicked
{
    [Authored]
    internal bool _isAllowedAutoOpenUrl;

    [Authored]
    internal UiText? _text;

    private IUrlOpener? _urlOpener;

    /// <summary>Raised with the id of the clicked link.</summary>
    public event Action<string>? onHyperlinkClickedEvent;

    public void OnClicked(PointerEvent e)
    {
        _text = _text.OrNull() ?? SceneObject.Get<UiText>();
        if (_text?.LinkAt(e.Position) is not { } link)
            return;

        if (_isAllowedAutoOpenUrl)
            _urlOpener?.OpenUrl(link);

        onHyperlinkClickedEvent?.Invoke(link);
    }

    protected override void InitWithContextInternal(IContext context) => _urlOpener = context.Resolve<IUrlOpener>();
}
