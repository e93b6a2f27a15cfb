using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Passport.Views;

/// <summary>A page of the passport. It fills itself each time it is shown.</summary>
public abstract class PassportTabView : QzvComponent
{
    [Authored]
    internal UiText _pageText = null!;

    /// <summary>False makes the passport ignore swipes while this page shows.</summary>
    public bool CanBeFlipped { get; set; } = true;

    public abstract void Init(IContext context);

    public void Show()
    {
        this.StopTweens();
        Fold(1, 0);
        SceneObject.SetActive(true);
        OnShow();
    }

    public void Hide()
    {
        OnHide();
        SceneObject.SetActive(false);
    }

    public void SetupPageNumber(int pageNumber) => _pageText.Text = Format(pageNumber);

    public virtual void PrepareForHideFlipping()
    {
    }

    public virtual void UserInteractionChanged(bool allowed)
    {
    }

    /// <summary>Shrinks the page to a share of its height, towards its top edge (1) or its bottom edge (-1).</summary>
    internal void Fold(float share, float edge)
    {
        var page = (UiRect)Transform;
        page.LocalScale = new Vector3(1, share, 1);
        page.AnchoredPosition = new Vector2(0, edge * (1 - share) * page.SizeDelta.Y / 2);
    }

    protected static string Format(int number) => number.ToString(CultureInfo.InvariantCulture);

    protected abstract void OnShow();

    protected abstract void OnHide();
}
