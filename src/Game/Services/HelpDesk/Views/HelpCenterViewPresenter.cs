/*
 * Runs the two pages of the help centre. Clicks are bound once the context is initialised, and
 * each show starts at the list with a fresh unread badge. All page changes go through ShowArticle,
 * where null stands for the list. The write button is passed on through WriteClicked, which
 * HelpCenterController sets.
 */
using Tilewind.App.Contexts;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.HelpDesk.Views;

/// <summary>Shows either the list of articles or one of them.</summary>
public sealed class HelpCenterViewPresenter : ModalsViewPresenter
{
    /// <summary>
    /// HelpCenterTemplate.Build fills this and the other authored fields.
    /// </summary>
    [Authored]
    internal SceneObject _listPage = null!;

    [Authored]
    internal UiScrollView _list = null!;

    /// <summary>One for each of <see cref="HelpArticle.All"/>, in that order.</summary>
    [Authored]
    internal List<UiButton> _articleButtons = [];

    [Authored]
    internal UiButton _writeButton = null!;

    [Authored]
    internal NotifierWidget _unreadBadge = null!;

    [Authored]
    internal SceneObject _articlePage = null!;

    [Authored]
    internal UiImage _articlePicture = null!;

    [Authored]
    internal LocalizedTextPro _articleTitle = null!;

    [Authored]
    internal LocalizedTextPro _articleText = null!;

    [Authored]
    internal UiButton _backButton = null!;

    private GameNotificationManager _gameNotificationManager = null!;

    /// <summary>
    /// Null until the controller sets it; a click does nothing then.
    /// </summary>
    public Action? WriteClicked { get; set; }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _gameNotificationManager = context.Resolve<GameNotificationManager>();
        // Zip pairs by position and stops at the shorter list, so a button without an article
        // would get no action. Each lambda keeps the article of its own pass.
        foreach ((UiButton button, HelpArticle article) in _articleButtons.Zip(HelpArticle.All))
            button.ReplaceOnClick(() => ShowArticle(article));

        _backButton.ReplaceOnClick(() => ShowArticle(null));
        // WriteClicked is read at the click, so the controller may assign it after this binding.
        _writeButton.ReplaceOnClick(() => WriteClicked?.Invoke());
    }

    protected override void OnShow()
    {
        base.OnShow();
        // The modal may have been closed on an article, so the list has to be brought back.
        ShowArticle(null);
        // Reset only here. The back button leaves the position alone, so the player returns to the
        // same place in the list.
        _list.VerticalPosition = 1;
        _unreadBadge.Init(_gameNotificationManager.GetHelpDeskNotifier());
    }

    /// <param name="article">Null for the list.</param>
    private void ShowArticle(HelpArticle? article)
    {
        // The two conditions are opposites, so exactly one page is active.
        _listPage.SetActive(article is null);
        _articlePage.SetActive(article is not null);
        if (article is null)
            return;

        // The one article page is filled anew each time. On the way back to the list its old
        // content stays, hidden.
        _articlePicture.Sprite = LookPictures.Find(article.Picture);
        _articleTitle.SetTextId(article.TitleId);
        _articleText.SetTextId(article.TextId);
    }
}
