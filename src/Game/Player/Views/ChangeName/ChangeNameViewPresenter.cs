/*
 * Runs the name field and the avatar grid of the change-name modal. Each showing starts from the
 * profile: ShowProfile fills the field, the preview and the grid. Edits then change only
 * SelectedDisplayName and the selected item, which the modal's controller reads and saves when the
 * modal is hidden. Before a sign-in the presenter saves them itself, since the profile is read
 * anew when the sign-in closes. A tap on an avatar moves the marker and refreshes the preview,
 * except on the sign-in placeholder, which opens the sign-in modal instead.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Player.Account;
using Tilewind.Player.Views.SaveProgress;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Player.Views.ChangeName;

/// <summary>Shows a name field with a pencil button, a preview of the avatar, and a grid of avatars.</summary>
public sealed class ChangeNameViewPresenter : ModalsViewPresenter, IChangeNameViewPresenter
{
    /// <summary>
    /// Both limits are inclusive and count chars of the string, so 4 to 22 are accepted unless the
    /// scene sets other values.
    /// </summary>
    [Authored]
    internal int _minLength = 4;

    [Authored]
    internal int _maxLength = 22;

    /// <summary>The pencil.</summary>
    [Authored]
    internal UiButton _changeNameButton = null!;

    [Authored]
    internal UiButton _doneButton = null!;

    [Authored]
    internal UiInputField _nameInputField = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    [Authored]
    internal UiText _nameText = null!;

    /// <summary>The colour of a name that the player has not chosen.</summary>
    [Authored]
    internal Tint _defaultNameColor;

    [Authored]
    internal Tint _overridenNameColor;

    [Authored]
    internal Transform _avatarsRoot = null!;

    [Authored]
    internal AvatarItem _avatarItemTemplate = null!;

    /// <summary>The message that the name is too short or too long.</summary>
    [Authored]
    internal SceneObject _errorHandler = null!;

    [Authored]
    internal UiScrollView _avatarsScroll = null!;

    private readonly List<AvatarItem> _avatars = [];
    private IAccountManager _accountManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private AccountMessages _messages = null!;
    /// <summary>
    /// Points into _avatars, and is null until AddAvatar meets the profile's avatar.
    /// </summary>
    private AvatarItem? _currentlySelectedAvatar;
    /// <summary>
    /// Set once the field gets focus during this showing; the done button then marks the name as
    /// the player's own.
    /// </summary>
    private bool _hasEditedName;

    public string SelectedAvatar => _currentlySelectedAvatar?.AvatarName ?? "";

    public string SelectedDisplayName { get; private set; } = "";

    private Profile Profile => _accountManager.Profile;

    private bool IsCurrentNameValid => HasValidLength(_nameInputField.Text);

    public void EnableInputField()
    {
        if (_nameInputField.ActiveAndEnabled)
            StartRoutine(FocusWhenOpened());
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _accountManager = context.Resolve<IAccountManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _messages = new AccountMessages(context);
        _doneButton.ReplaceOnClick(DoneButtonClickedHandler);
        _changeNameButton.ReplaceOnClick(ChooseName);
        // Earlier handlers are cleared first, so a repeated initialization does not make one focus
        // change run them twice.
        _nameInputField.Focused.Clear();
        _nameInputField.Focused.Add(_ => BeginEditing());
        _nameInputField.FocusLost.Clear();
        _nameInputField.FocusLost.Add(SubmitProfileName);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _hasEditedName = false;
        _avatarsScroll.VerticalPosition = 1;
        ShowProfile();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _asyncAvatar.ManualStop();
    }

    private void ShowProfile()
    {
        // The name is trimmed before it is shortened, so that outer spaces do not use up the 22
        // places.
        SelectedDisplayName = _nameInputField.Text = TextEditor.Shorten((Profile.DisplayName ?? "").Trim(), _maxLength);
        RefreshNameColor();
        // The name equals the accepted one here, so this call only shows or hides the error: a
        // profile name of 3 chars opens the modal with the message visible.
        SubmitProfileName(SelectedDisplayName);
        RefreshAvatar(Profile.Avatar);
        FillAvatars();
    }

    private bool HasValidLength(string name) => name.Length >= _minLength && name.Length <= _maxLength;

    private void RefreshNameColor() => _nameText.Color = Profile.IsDisplayNameOverriden ? _overridenNameColor : _defaultNameColor;

    /// <summary>The field takes no focus while the modal is still opening.</summary>
    private IEnumerator FocusWhenOpened()
    {
        // Checks once a frame until the field answers touches.
        while (!_nameInputField.AnswersTouches)
            yield return null;

        _nameInputField.Focus();
    }

    private void ChooseName()
    {
        Profile.IsDisplayNameOverriden = true;
        EnableInputField();
    }

    private void BeginEditing()
    {
        _errorHandler.SetActive(false);
        _hasEditedName = true;
        _nameText.Color = _overridenNameColor;
    }

    /// <summary>
    /// Accepts the trimmed text if its length is valid: "  Anna  " becomes "Anna". A name such as
    /// "Bo" shows the error and leaves the last accepted name in SelectedDisplayName. An empty
    /// field gets that name back.
    /// </summary>
    private void SubmitProfileName(string text)
    {
        string name = text.Trim();
        bool isValid = HasValidLength(name);
        _errorHandler.SetActive(!isValid);
        if (name.Length == 0)
            _nameInputField.Text = SelectedDisplayName;
        else if (isValid && name != SelectedDisplayName)
            SelectedDisplayName = name;
    }

    /// <summary>
    /// Closes the modal only with a valid name and a connection. The name and avatar are not saved
    /// here, but by the controller when the modal hides.
    /// </summary>
    private void DoneButtonClickedHandler()
    {
        if (!IsCurrentNameValid)
            return;

        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            _overlayDialogManager.ShowFloatingText(_doneButton.Transform, "OFFLINE_CONNECTION_PROBLEM");
            return;
        }

        // The field is open from the start when a tutorial asks for the name, which the player may also close.
        Profile.IsDisplayNameOverriden |= _hasEditedName;
        OnCloseButtonClick();
    }

    private void RefreshAvatar(string? avatarName)
    {
        _asyncAvatar.ManualStop();
        _asyncAvatar.Setup(new AvatarInfo(avatarName, Profile.Country));
    }

    /// <summary>The platform's picture comes first, then the current avatar, then the other built-in ones.</summary>
    private void FillAvatars()
    {
        // The grid is rebuilt at each showing and after a sign-in. Only the copies are in this
        // list, so the template they come from survives.
        _avatars.ForEach(static item => item.SceneObject.DestroyNow());
        _avatars.Clear();
        _currentlySelectedAvatar = null;
        string social = GetSocialAvatarName();
        if (social.Length > 0)
            AddAvatar(social, SocialAvatarSelectedHandler);

        // The current avatar may also be a built-in one or the platform's picture. Distinct and
        // the comparison with the social name keep it from appearing twice.
        foreach (string name in Content.GenericResourceProvider.DefaultAvatars.Prepend(Profile.Avatar ?? "").Distinct())
        {
            if (name.Length > 0 && name != social)
                AddAvatar(name, AvatarSelectedHandler);
        }
    }

    private void AddAvatar(string name, Action<string> onSelected)
    {
        AvatarItem item = Templates.Copy(_avatarItemTemplate, _avatarsRoot, active: true);
        _avatars.Add(item);
        item.Setup(name, onSelected);
        if (name != Profile.Avatar)
            return;

        // Marks the item directly instead of through the tap handler, which expects a selection to
        // exist already.
        item.SetAsSelected(true);
        _currentlySelectedAvatar = item;
    }

    /// <summary>
    /// Without a platform's picture, a player who is not signed in gets the placeholder that invites a sign-in.
    /// </summary>
    private string GetSocialAvatarName() =>
        Array.Find([Profile.FacebookAvatar, Profile.GoogleAvatar, Profile.SignedAvatar], static url => !string.IsNullOrEmpty(url))
        ?? (_accountManager.IsAnyPlatformLoggedIn ? "" : Content.GenericResourceProvider.FacebookAvatar);

    private void AvatarSelectedHandler(string name)
    {
        // A missing selection is logged, but the tap still selects the new avatar. Tapping the
        // selected one again changes nothing.
        if (_currentlySelectedAvatar is null)
            EngineLog.Error("You should always have _currentlySelectedAvatar", this);
        else if (SelectedAvatar == name)
            return;

        _currentlySelectedAvatar?.SetAsSelected(false);
        _currentlySelectedAvatar = _avatars.First(item => item.AvatarName == name);
        _currentlySelectedAvatar.SetAsSelected(true);
        RefreshAvatar(SelectedAvatar);
    }

    private void SocialAvatarSelectedHandler(string name)
    {
        // A real platform picture is selected like any other avatar; only the placeholder leads to
        // the sign-in.
        if (name != Content.GenericResourceProvider.FacebookAvatar)
        {
            AvatarSelectedHandler(name);
            return;
        }

        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.EditProfile.CategoryName, DauInteractions.EditProfile.Login, "", notifierStatus: 0));
        if (_messages.RequireConnection())
            ShowSignIn();
    }

    /// <summary>The platform may bring a name and a picture, but not in place of what the player has chosen here.</summary>
    private void ShowSignIn()
    {
        // Must come before the sign-in: ShowProfile later overwrites the view's name and selection
        // with those of the profile.
        _accountManager.ChangeNameAndAvatar(SelectedAvatar, SelectedDisplayName);
        var signIn = _modalsBuilder.CreateModalView<SaveProgressModalController>(ModalsType.SaveProgress)!;
        signIn.OnClose += OnClosed;
        signIn.ShowModal();

        void OnClosed()
        {
            signIn.OnClose -= OnClosed;
            // This modal may have been closed in the meantime, and then there is nothing to
            // refresh.
            if (ActiveAndEnabled)
                ShowProfile();
        }
    }
}
