/*
 * Replaces its own sprite with the one whose filename the process-wide manager returns for the
 * key. It loads only on enabling and in SetLocalizedImage, so a manager set afterwards takes
 * effect at the next of these.
 */
using Tilewind.Content;

namespace Tilewind.Ui.Localization;

/// <summary>A picture that has versions for other languages.</summary>
public class LocalizedImage : UiImage
{
    private static readonly ProcessValue<ILocalizationManager?> s_localizationManager = new(null);

    [Authored]
    internal string localizedImage = "";

    public static void SetConfig(ILocalizationManager? manager) => s_localizationManager.Value = manager;

    public void SetLocalizedImage(string path)
    {
        localizedImage = path;
        LoadLocalizedImage();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LoadLocalizedImage();
    }

    private void LoadLocalizedImage()
    {
        // Without a key or a manager the present sprite stays, and nothing is logged.
        if (string.IsNullOrEmpty(localizedImage) || s_localizationManager.Value is not { } manager)
            return;

        if (manager.GetLocalizedFilename(localizedImage) is not { } name)
            EngineLog.Error($"LocalizedImage ({Name}) Missing localizedImage ({localizedImage}) for localization", this);
        else if (BuiltInContent.Find<Sprite>(name) is { } picture)
            Sprite = picture;
    }
}
