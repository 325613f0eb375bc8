/*
 * Gives each template of war mode as a locator with a fixed path, made anew at each access. A path
 * here has to change together with the asset's place, because a wrong one shows only when the
 * template is loaded.
 */
namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Where the templates of war mode lie.</summary>
public sealed class WarmodeComponentsLocator
{
    /// <summary>
    /// WarmodeGraphicsLoader takes this one, the book and the main view from here; the map's back
    /// and objects come from the map's config instead.
    /// </summary>
    public ComponentLocator gridPrefabLocation => new("Metagame/Warmode/Prefabs/provinces_grid");
    public ComponentLocator bookPrefabLocation => new("Metagame/Warmode/Prefabs/map_book");
    public ComponentLocator warmodeViewPrefabLocation => new("Metagame/UI/WarmodeView");
    public ComponentLocator provinceDataViewPrefabLocation => new("Metagame/UI/Dialogs/ProvinceInfoDialog");
    public ComponentLocator warmodeTipViewPrefabLocation => new("Metagame/UI/Widgets/WarmodeTipView");
    public ComponentLocator attackViewPrefabLocation => new("Metagame/UI/Widgets/AttackWidget");
    public ComponentLocator mercenariesSelectorViewPrefabLocation => new("Metagame/UI/Dialogs/MercenariesSelectorView");
    public ComponentLocator armyInfoViewPrefabLocation => new("Metagame/UI/Widgets/EnemyArmyInfoWidget");
    public ComponentLocator chaptersViewPrefabLocation => new("Metagame/UI/Widgets/ChaptersWidget");
    public ComponentLocator worldViewPrefabLocation => new("Metagame/UI/Widgets/WorldWidget");
    public ComponentLocator healingViewPrefabLocation => new("Metagame/UI/Dialogs/HealHeroesDialog");
}
