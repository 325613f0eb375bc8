/*
 * Fills lists with one button per lootbox, inventory, army, house grade or province, and turns a
 * click into an event that carries the id. An outside caller adds the entries through the LetCheat
 * methods and listens to the events; the views change no game data themselves. Entries are named
 * after their ids, which lets the houses' view find one again and hide it.
 */
using System.Globalization;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Equipment.About;

namespace Viruzurive.Game.Tools.Cheats.Views;

public sealed class LootboxesCheatView : CheatListView
{
    public event Action<string>? OnLootboxAdded;

    public void LetCheatLootbox(string lootboxId, string caption) =>
        list.AddTool(caption, () => OnLootboxAdded?.Invoke(lootboxId), lootboxId);
}

public sealed class InventoriesCheatView : CheatListView
{
    private const float Picture = 60;

    public event Action<string>? OnInventoryAdded;

    public void LetCheatInventory(string inventoryId, string caption, IInventoryResource picture)
    {
        Button entry = list.AddTool(caption, () => OnInventoryAdded?.Invoke(inventoryId), inventoryId);
        InventoryAvatar avatar = entry.transform.AddInventoryAvatar(Picture);
        avatar.sceneObject.rectangle.Pin(new(0, .5f), new(8, 0), new(Picture));
        // The text starts at 74: the picture's offset of 8, its width of 60 and a gap of 6. A
        // change to the pin above needs the same change here.
        entry.Words().rectangle.Stretch(Picture + 14, 4, 8, 4);
        picture.ConnectToPortrait(avatar);
    }
}

public sealed class ArmiesCheatView : CheatListView
{
    private const float NameHeight = 34;

    public event Action<string>? OnArmyAdded;

    public void LetCheatArmy(ArmyCheatInfo info)
    {
        Button entry = list.AddTool(info.name, () => OnArmyAdded?.Invoke(info.armyId), info.armyId);
        entry.Words().rectangle.Stretch(8, TeamPortraits.Size + 8, 8, 4);
        Row leaders = entry.transform.AddRow(4, "Leaders");
        leaders.rectangle.Stretch(4, 8, 4, NameHeight);
        // An army may have fewer than three leaders; empty places are skipped, so the row holds
        // portraits for the others without gaps.
        foreach (IHeroResource? leader in (IHeroResource?[])[info.firstHeroAvatar, info.secondHeroAvatar, info.thirdHeroAvatar])
            if (leader is not null)
                leader.ConnectToPortrait(leaders.transform.AddDefender("Leader", hasTitle: false));
    }
}

/// <summary>The area of houses: a button for each grade that a house can still reach.</summary>
public sealed class BuildingsCheatsView : CheatListView
{
    public event Action<string, int>? OnBuildingAdded;

    public void LetCheatBuilding(string buildingName, int grade, string caption) =>
        list.AddTool(caption, () => OnBuildingAdded?.Invoke(buildingName, grade), NameOf(buildingName, grade));

    public void DenyCheatBuilding(string buildingName, int grade)
    {
        // A grade that was never offered has no entry, and denying it does nothing.
        if (FindEntry(NameOf(buildingName, grade)) is { } entry)
            entry.sceneObject.active = false;
    }

    /// <summary>
    /// Both adding and denying build the name here, so they must agree: grade 2 of "forge" is
    /// "forge:2" in either case.
    /// </summary>
    private static string NameOf(string buildingName, int grade) => string.Create(CultureInfo.InvariantCulture, $"{buildingName}:{grade}");
}

public sealed class ProvincesCheatView : CheatListView
{
    public event Action<int>? OnProvinceOccupied;

    public void LetCheatProvince(int provinceId, string caption)
    {
        // Declared before AddTool because the click handler captures the variable; it is filled by
        // the time somebody clicks.
        Button? entry = null;
        entry = list.AddTool(
            caption,
            () =>
            {
                // Hidden before the event is raised, so the entry is already gone while listeners
                // handle the province.
                entry!.sceneObject.active = false;
                OnProvinceOccupied?.Invoke(provinceId);
            },
            provinceId.ToString(CultureInfo.InvariantCulture)
        );
    }
}
