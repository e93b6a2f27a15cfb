/*
 * Gives the pages a common Show, which activates the object and runs LazyInit before OnShow, so
 * that a page's OnShow can use what its initialisation set up.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>One page of the <see cref="BrowseTeamView"/>.</summary>
public abstract class NoTeamBaseTabView : ContextedUiBehaviour
{
    public void Show()
    {
        SceneObject.SetActive(true);
        LazyInit();
        OnShow();
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void InitWithContextInternal(IContext context)
    {
    }

    protected virtual void OnShow()
    {
    }
}
