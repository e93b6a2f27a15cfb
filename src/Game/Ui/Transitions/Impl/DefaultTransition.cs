/*
 * Keeps one hidden copy of each template in the data and shows a random one as the cover. Init
 * must come first, as it sets the data and the holder; PreloadAsync then makes the copies, Begin
 * shows one once all are there, and End hides it. The copies stay in _transitions for the next
 * screen change.
 */
using Tilewind.App.Audio;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Ui.Transitions.Impl;

/// <summary>Shows one of several templates at random.</summary>
public class DefaultTransition : TransitionBase
{
    protected UiRect _transitionsHolder = null!;

    protected TransitionPrefab? _transition;

    protected TransitionData _data = null!;

    protected Dictionary<string, TransitionPrefab> _transitions { get; } = [];

    public override bool AllowShowingProgressBar => true;

    public override bool AllowShowingTips => true;

    /// <summary>
    /// Compares counts, so the names must differ: a name listed twice is kept once and the
    /// transition never gets ready. Without a list it is never ready either.
    /// </summary>
    private bool Ready => _transitions.Count == _data.Prefabs?.Length;

    public override void Init(TransitionData data, IConfig config, UiRect transitionsHolder, IGameEventManager? gameEventManager)
    {
        _data = data;
        _transitionsHolder = transitionsHolder;
    }

    public override async Task PreloadAsync(IAssetsManager assetManager, IThemeManager themeManager)
    {
        if (Ready || _data.Prefabs is not { } names)
            return;

        var loads = new List<Task>();
        foreach (string name in names)
        {
            // A themed template is at hand and needs no load. Themes are asked only until all
            // copies exist, so a later theme doesn't replace a copy.
            if (themeManager.GetThemedTransition(name) is { } themed)
                Keep(name, themed);
            else
                loads.Add(LoadAsync(name, assetManager));
        }

        await Task.WhenAll(loads);
    }

    public override bool IsLoaded() => Ready;

    public override bool Begin(ITransitionScreen screen, string uid, ScreenType previousScreen)
    {
        bool isLoaded = IsLoaded();
        // Nothing is shown while a copy is missing, and false tells the caller so.
        if (isLoaded)
            Show(GetRandomTransition());

        if (previousScreen != ScreenType.LevelScreen)
            AudioProxy.PlaySound(TransitionSounds.In);

        return isLoaded;
    }

    public override void End()
    {
        AudioProxy.PlaySound(TransitionSounds.Out);
        _transition.OrNull()?.Hide(immediately: false);
    }

    public override bool IsShown() => _transition.OrNull()?.IsShown == true;

    /// <summary>
    /// Forgets only which copy was shown.
    /// </summary>
    public override void Destroy() => _transition = null;

    /// <summary>
    /// Begin calls this only when all copies are ready.
    /// </summary>
    protected virtual TransitionPrefab GetRandomTransition() => _transitions.Values.GetRandomItem()!;

    protected void Show(TransitionPrefab transition)
    {
        _transition = transition;
        transition.Show();
    }

    /// <summary>A copy that is hidden until it is needed.</summary>
    protected TransitionPrefab Instantiate(SceneObject template)
    {
        SceneObject copy = Templates.Copy(template, _transitionsHolder, active: true);
        TransitionPrefab transition = copy.Get<TransitionPrefab>()
            ?? throw new InvalidOperationException($"The template {template.Name} is no transition");
        // The copy is made active, so it must be hidden at once or it would cover the screen.
        transition.Hide(immediately: true);
        return transition;
    }

    private async Task LoadAsync(string name, IAssetsManager assetManager)
    {
        // A template that isn't found is left out, which keeps Ready false, and the next
        // PreloadAsync tries again.
        if ((await assetManager.LoadAsync<SceneObject>(name))?.Get() is { } template)
            Keep(name, template);
    }

    /// <summary>Two loads may run side by side; only the first one counts.</summary>
    private void Keep(string name, SceneObject template)
    {
        // Checked before copying, so that a late second load leaves no extra copy in the holder.
        if (!_transitions.ContainsKey(name))
            _transitions[name] = Instantiate(template);
    }
}
