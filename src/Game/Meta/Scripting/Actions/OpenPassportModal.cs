/*
 * Picks one of two calls on the passport manager by whether "announcement" holds text. The text is
 * only tested and not passed on, so even "false" gives the announcement.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Passport;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the passport; with any text in "announcement" as its announcement.</summary>
public sealed class OpenPassportModal : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        var passport = context.Resolve<PassportManager>();
        if (string.IsNullOrEmpty(actionParams.Find("announcement")))
            passport.ShowInfo(ShowMode.Delayed);
        else
            passport.ShowAnnouncement();
    }
}
