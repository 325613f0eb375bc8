/*
 * Holds three small doors of the city, each of which answers to one CityBuilderAction and passes
 * ShowView on to the controller behind it. ActionsLoadingOperation makes them and adds them to the
 * city. Only the totems read sourceName; the store and the market open in the same way wherever
 * the call comes from.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Game.Metagame.City.Buildings;
using Viruzurive.Game.Metagame.City.Screen;
using Viruzurive.Game.Metagame.Economy.Stores;
using Viruzurive.Game.Metagame.Products.Chests;
using Viruzurive.Game.Metagame.SpellBook;

namespace Viruzurive.Game.Metagame.City.Actions;

/// <summary>Each totem opens the spell book at its own element, the button where it was closed.</summary>
public sealed class TotemsActionController(ICityBuildingStructure structure, ISpellBookController spellBook) : ObjectUnderProfiler, ICityBuilderActionController
{
    public CityBuilderAction action => CityBuilderAction.Totem;

    public void ShowView(string sourceName)
    {
        // Without a name the book opens at the normal spells. A name is looked up first, and one
        // that no building has opens nothing.
        if (sourceName.Length == 0) spellBook.TryToShow(SpellSrc.SpellType.NORMAL);
        else if (structure.GetBuildingBy(sourceName) is { } totem) spellBook.TryToShow(totem.name);
    }
}

public sealed class StoreController(IResourcesController resources, IAudioPlayer audioPlayer) : ObjectUnderProfiler, ICityBuilderActionController
{
    public CityBuilderAction action => CityBuilderAction.Store;

    public void ShowView(string sourceName)
    {
        resources.Activate();
        // Follows every call, as nothing here checks what Activate has shown.
        audioPlayer.PlaySound("open_store_citybuilder");
    }
}

/// <summary>The market sells chests until the shop has more.</summary>
public sealed class MarketController(IChestsShopController chests) : ObjectUnderProfiler, ICityBuilderActionController
{
    /// <summary>
    /// The action is called Shop, not Market: search for that when you trace what opens this.
    /// </summary>
    public CityBuilderAction action => CityBuilderAction.Shop;

    public void ShowView(string sourceName) => chests.Activate();
}
