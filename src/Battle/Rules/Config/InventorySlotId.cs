/*
 * Numbers the equipment slots of a hero, with None as the default value.
 */
namespace Viruzurive.Battle.Rules.Config;

public enum InventorySlotId
{
    None = 0,
    Hat = 1,
    Armor = 2,
    Weapon = 3,
    SecondWeapon = 4,
    Amulet = 5,
    Belt = 6,
    Ring = 7,
}
