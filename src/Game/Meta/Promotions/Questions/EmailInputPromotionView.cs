/*
 * Replaces the base form's check with an e-mail check, keeps the address out of analytics and adds
 * one step to the submission: the account receives the trimmed, validated text.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Text;
using Tilewind.Player;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>Asks for an e-mail address and stores it in the player's profile.</summary>
public class EmailInputPromotionView : InputPromotionView
{
    private IAccountManager _accountManager = null!;

    protected override bool IsInputPersonal => true;

    protected override void OnInitWithContextInternal(IContext context)
    {
        base.OnInitWithContextInternal(context);
        _accountManager = context.Resolve<IAccountManager>();
    }

    protected override bool IsInputValid(string text) => RegexUtilities.IsValidEmail(text);

    protected override void OnSubmit(string text)
    {
        base.OnSubmit(text);
        // Runs after the base has marked, closed and paid, so the address is stored last.
        _accountManager.UpdateEmailAndPhoneNumber(text, phoneNumber: null);
    }
}
