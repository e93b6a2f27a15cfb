namespace Tilewind.Ui.Popups;

/// <summary>The buttons at the foot of a popup.</summary>
public interface IPopupButtonController
{
    void setFont(Font font);
}
