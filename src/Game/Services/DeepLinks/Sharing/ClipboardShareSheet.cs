using Engine.Devices;
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Shares a link as a desktop does: copies it and says so. That counts as shared.</summary>
public sealed class ClipboardShareSheet(IContext context) : IShareSheet
{
    public void Share(string title, string text, string url, Action<bool> completion)
    {
        OtherPrograms.Share(title, text, url);
        var texts = context.Resolve<ILocalizationManager>();
        context.Resolve<GenericModalFactory>().ShowWithOkButtonOnly(
            texts.getLocalizedText("LINK_COPIED_TITLE"),
            texts.getLocalizedText("LINK_COPIED_DESCRIPTION"),
            _ => completion(true));
    }
}
