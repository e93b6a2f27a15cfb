namespace Tilewind.Ui.Popups;

/// <summary>Builds the parts that simple popups share.</summary>
public static class PopupFactory
{
    /// <summary>Receives the code of the button that was pressed.</summary>
    public delegate void OnButtonPressed(int code);

    /// <summary>A copy of a template below the parent, or alone in the scene; gives the controller on its root.</summary>
    internal static T Create<T>(string template, Transform? parent)
        where T : class
    {
        SceneObject pattern = Templates.Get(template) ?? throw new ArgumentException($"There is no template {template}");
        return Templates.Copy(pattern, parent).Get<T>() ?? throw new ArgumentException($"{template} has no {typeof(T).Name}");
    }
}
