/*
 * Puts a shared gift on a card and lets other players claim it. Fill takes the sender, description
 * and reward from the message, and keeps the reward in _reward, which OnSeen hands to the reward
 * display and Claim to the callback. SetupClaimCallback has to run before a tap can claim
 * anything. Claim shows a spinner until the callback answers, and only a failure brings the button
 * back. ResetGift clears this state before a pooled row is used again.
 */
using Tilewind.Backend.Chat;
using Tilewind.Config;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A gift that every member can claim once.</summary>
/// <remarks>After a successful claim the button keeps waiting, until the list removes the row.</remarks>
public abstract class GiftMessageView : MessageView
{
    private const float CardHeight = 260;

    [Authored]
    private UiText _senderName = null!;

    [Authored]
    private UiText _descriptionText = null!;

    [Authored]
    private UIRewardComponent _rewardComponent = null!;

    [Authored]
    private LookButton _claimButton = null!;

    [Authored]
    private SceneObject _buttonLoadingHolder = null!;

    /// <summary>
    /// Null until SetupClaimCallback runs and again after ResetGift, so a reused row needs its
    /// callback set anew.
    /// </summary>
    private ClaimCallback? _giftClaimClickCallback;
    private Dictionary<string, int> _reward = [];

    /// <param name="source">See <see cref="SharedGift.SourceOf"/>.</param>
    /// <param name="onDone">Receives whether the gift was claimed.</param>
    public delegate void ClaimCallback(ChatMessage message, string source, Dictionary<string, int> reward, Action<bool> onDone);

    protected override bool ShowsSender => false;

    public void SetupClaimCallback(ClaimCallback callback) => _giftClaimClickCallback = callback;

    internal static T Build<T>(UiBuilder ui, SceneObject parent)
        where T : GiftMessageView, new() =>
        Build<T>(ui, parent, CardHeight, (view, card) =>
        {
            ui.Icon(view.Body, "Gift", "gift").Transform.PlaceAt(0, 0, AvatarSize, AvatarSize);
            view._senderName = ui.PlayerText(card, "Sender", TextStyle.Name with { Size = 32 }, 650, new(-6, 88));
            view._descriptionText = ui.PlayerText(card, "Description", TextStyle.Body, 650, new(-6, 42));
            view._rewardComponent = ui.Rewards(card, "Reward", new(380, 110), new(-140, -46), iconSize: 76);
            view._claimButton = ui.Button(card, "Claim", "TEAM_CHAT_CLAIM", new(220, 108), new(226, -48));
            view._buttonLoadingHolder = ui.Spinner(view._claimButton.SceneObject, 72, new(0, 6));
        });

    /// <summary>Returns the line under the sender.</summary>
    protected abstract string Describe();

    protected override float Fill()
    {
        _senderName.Text = Message.Text ?? "";
        _descriptionText.Text = Describe();
        _reward = SharedGift.RewardOf(Message, Context!.Resolve<IConfig>());
        // Players get no button for their own gift; the spinner is the button's child, so it
        // disappears too.
        _claimButton.SceneObject.SetActive(!IsOwn);
        _claimButton.ReplaceOnClick(Claim);
        return CardHeight;
    }

    protected override void OnSeen() => _rewardComponent.SetupReward(_reward);

    /// <summary>Forgets the gift, for a row that is used again.</summary>
    protected void ResetGift()
    {
        (_senderName.Text, _reward, _giftClaimClickCallback) = ("", [], null);
        // A claimed gift leaves its button waiting, and the row's next gift would inherit that.
        SetLoading(false);
    }

    private void SetLoading(bool isLoading)
    {
        _claimButton.Interactable = !isLoading;
        _claimButton.Label!.SceneObject.SetActive(!isLoading);
        _buttonLoadingHolder.SetActive(isLoading);
    }

    private void Claim()
    {
        // Kept from before the call, since a pooled row may hold another message when the answer
        // comes.
        string? claimedId = Message.Id;
        SetLoading(true);
        _giftClaimClickCallback?.Invoke(Message, SharedGift.SourceOf(Message), _reward, isClaimed =>
        {
            // A late failure must not touch a destroyed row or another gift's button: if the claim
            // began for id "a" and the row now shows "b", nothing happens.
            if (!isClaimed && this.IsAlive() && Message.Id == claimedId)
                SetLoading(false);
        });
    }
}
