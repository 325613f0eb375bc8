/*
 * Opens the matching view when the player uses a totem or a store: the spell book for the one, the
 * resources for the other.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.PlayerView.Storehouse;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>Each totem opens the spell book at its own element.</summary>
public sealed class TotemsActionController(ICityBuildingStructure structure, ISpellBookController spellBook)
    : ObjectUnderProfiler,
        ICityBuilderActionController
{
    public CityBuilderAction action => CityBuilderAction.Totem;

    public void ShowView(string sourceName)
    {
        // The spell book gets the building's name to open at; a name without a building opens
        // nothing.
        if (structure.GetBuildingBy(sourceName) is { } totem)
            spellBook.TryToShow(totem.name);
    }
}

/// <summary>
/// The source name plays no part here, so each store opens the same view.
/// </summary>
public sealed class StoreController(IResourcesController resources, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler,
        ICityBuilderActionController
{
    public CityBuilderAction action => CityBuilderAction.Store;

    public void ShowView(string sourceName)
    {
        resources.Activate();
        audioPlayer.PlaySound("open_store_citybuilder");
    }
}
