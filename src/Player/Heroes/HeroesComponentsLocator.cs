/*
 * Names the asset path of each atlas and prefab for the heroes, and makes a new locator at every
 * read. The paths are plain strings that nothing here checks, so moving or renaming an asset means
 * changing its path here too.
 */
namespace Viruzurive.Player.Heroes;

/// <summary>Where pictures and windows of the heroes lie.</summary>
public sealed class HeroesComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator heroesMiniAvatarsLocation => new("Atlas/HeroMiniAvatars");
    public ComponentLocator heroesAvatarsLocation => new("Atlas/HeroAvatars");
    public ComponentLocator commandsIconsLocation => new("Atlas/Spells");
    public ComponentLocator shortInfoViewPrefabLocation => new("Metagame/UI/Dialogs/HeroShortInfoDialog");
    public ComponentLocator fullInfoViewPrefabLocation => new("Metagame/UI/Dialogs/HeroFullInfoDialog");
    public ComponentLocator levelUpViewPrefabLocation => new("Metagame/UI/Dialogs/HeroLevelUpDialog");
    /// <summary>
    /// The path leads to the kindred widget, although the property speaks of a hero's action; look
    /// for the prefab under that name.
    /// </summary>
    public ComponentLocator heroActionViewPrefabLocation => new("Metagame/UI/Widgets/KindredWidget");
    public ComponentLocator healActionViewPrefabLocation => new("Metagame/UI/Widgets/HealActionWidget");
    public ComponentLocator heroesListViewPrefabLocation => new("Metagame/UI/Widgets/HeroesListWidget");
    public ComponentLocator skinSelectorViewPrefabLocation => new("Metagame/UI/Dialogs/HeroSkinSelectorView");
    public ComponentLocator premiumLevelUpAttemptsSelectorViewPrefabLocation =>
        new("Metagame/UI/Dialogs/HeroPremiumLevelUpAttemptsSelectorView");
}
