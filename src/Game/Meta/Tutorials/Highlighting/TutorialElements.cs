namespace Tilewind.Meta.Tutorials.Highlighting;

/// <summary>The element types of the highlighters outside a level. Those in a level are <see cref="Match3Element"/>.</summary>
public static class TutorialElements
{
    public const string AskForLives = "ask_for_lives";
    public const string PromoBasket = "hud_promo_basket";
    public const string Boosters = "hud_boosters";
    public const string StartLevelGoals = "start_level_modal_goals";
    public const string Profile = "hud_profile";
    public const string StarsBalance = "stars_balance";
    public const string Story = "hud_story";
    public const string BatchBuildButton = "batch_build_button";
    public const string MetagameTask = "metagame_task";
    public const string LevelButton = "hud_level_button";
    public const string Social = "hud_social";
    public const string LevelSuccessGo = "level_success_go";

    /// <summary>Lets tutorials find this part and lift it above their dimmer.</summary>
    public static SceneObject NameForTutorials(this SceneObject part, string elementType)
    {
        part.GetOrAdd<UiCanvas>();
        part.Add<TutorialElementsHighlighter>(highlighter => highlighter._elementType = elementType);
        return part;
    }

    /// <inheritdoc cref="NameForTutorials(SceneObject, string)"/>
    public static SceneObject NameForTutorials(this SceneObject part, Match3Element element)
    {
        part.GetOrAdd<UiCanvas>();
        part.Add<TutorialMatch3ElementsHighlighter>(highlighter => highlighter._match3ElementType = element);
        return part;
    }
}
