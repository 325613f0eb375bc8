/*
 * Reads the configs of equipment, rarities, classes, heroes and skins and reports entries that do
 * not fit together. Run reads the heroes first, because both checks compare against them, and then
 * checks the things and the coats independently. A check ends early when a config it needs cannot
 * be read. A fault does not end it: the loops go on, so one run can report many faults.
 */
using System.Text;
using Viruzurive.Art.Equipment;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Equipment;

/// <summary>
/// Checks that every piece of equipment can be worn by some hero and upgraded at a price, and that every skin belongs to a hero and can be
/// earned.
/// </summary>
public sealed class EquipmentCheck : IContentCheck
{
    private const string Things = "Metagame/Heroes/Inventories.json",
        Rarities = "Metagame/Heroes/InventoriesRarities.json",
        Coats = "Metagame/Heroes/HeroSkin.json",
        Fighters = "Configs/Heroes.json",
        Classes = "Metagame/Heroes/HeroClasses.json";

    /// <summary>
    /// The values that wave_type may have in an UnlockWave record; the comparison is
    /// case-sensitive.
    /// </summary>
    private static readonly string[] waves = ["tower", "survival", "onevsone", "draft"];

    public void Run(ContentReport report)
    {
        if (report.Read<HeroPropertiesConfig>(Fighters) is not { } fighters)
            return;
        CheckThings(report, fighters);
        CheckCoats(report, fighters);
    }

    private static void CheckThings(ContentReport report, HeroPropertiesConfig fighters)
    {
        // The reads are joined by ||, so the first config that is missing ends the check and the
        // later ones are not read.
        if (
            report.Read<InventoriesParametersConfig>(Things) is not { } things
            || report.Read<InventoriesRaritiesParametersConfig>(Rarities) is not { } rarities
            || report.Read<HeroClassParametersConfig>(Classes) is not { } classes
        )
            return;
        report.Count("things to wear", things.inventories.Length);
        // Pictures met so far. Add returns false for one already there, so the fault falls on the
        // later of two things that share a picture.
        HashSet<string> pictures = [];
        foreach (InventoryParameters thing in things.inventories)
        {
            void Fault(string reason) => report.Fault(Things, thing.id, reason);

            if (EquipmentBook.All.All(picture => picture.Name != thing.renderResourceName))
                Fault($"there is no picture '{thing.renderResourceName}'.");
            if (!pictures.Add(thing.renderResourceName))
                Fault($"has the picture '{thing.renderResourceName}' of something else.");
            // The rarity is sought by its upper-case name, just as the loading operation does.
            // Each level of a thing needs a price from its rarity: 10 levels against 8 prices is a
            // fault, 8 against 10 is not.
            if (
                Array.Find(rarities.rarities, rarity => rarity.id == thing.rarity.ToString().ToUpperInvariant()) is { } rarity
                && rarity.levels.Length < thing.levels.Length
            )
                Fault($"has {thing.levels.Length} levels, and {rarity.id} has prices for {rarity.levels.Length}.");
            // The tests below work on the parsed restrictions, so a thing without any is finished
            // here.
            if (thing.restrictions.Length == 0)
                continue;
            InventoryRestrictions.RestrictionParameters only;
            try
            {
                only = StrictJson.Read<InventoryRestrictions.RestrictionParameters>(
                    Encoding.UTF8.GetBytes(thing.restrictions),
                    "restrictions"
                );
            }
            catch (ContentException broken)
            {
                // Nothing was parsed, so the tests below have nothing to read; the thing gets this
                // one fault and the loop moves on.
                Fault(broken.Message);
                continue;
            }
            // Starts with the heroes whose aiScheme and skinOfHero are both empty. Each Look below
            // takes away those who do not match, so what remains meets the class, race and kindred
            // limits together.
            HeroPropertiesSrc[] able = [.. fighters.heroes.Where(hero => hero is { aiScheme: "", skinOfHero: "" })];
            Look("class", only.classes, static hero => hero.className);
            Look("race", only.races, static hero => hero.raceName);
            Look("kindred", only.kindreds, static hero => hero.kindredName);
            // Someone left in the list must have a class with a slot of this type. An unknown
            // class gives null, which does not equal true, and an empty list has no match either,
            // so both lead to the fault.
            if (
                !able.Any(hero =>
                    classes.heroClasses.FirstOrDefault(known => known.id == hero.className)?.slots.Any(slot => slot.id == thing.type)
                    == true
                )
            )
                Fault($"can be worn by nobody: none of those who may has a place for it ({thing.type}).");

            // Reports ids that no hero bears and narrows the outer list able, so the calls must
            // come before the slot test.
            void Look(string kind, string[] asked, Func<HeroPropertiesSrc, string> read)
            {
                // An empty list sets no limit of this kind and must leave able untouched;
                // filtering by it would remove everyone.
                if (asked.Length == 0)
                    return;
                // Searches all heroes and not just able, so an id counts as unknown only if nobody
                // in the config bears it. An id borne only by heroes outside able shows up in the
                // slot test instead.
                foreach (string id in asked)
                    if (fighters.heroes.All(hero => read(hero) != id))
                        Fault($"is for a {kind} '{id}', which no hero has.");
                able = [.. able.Where(hero => asked.Contains(read(hero)))];
            }
        }
    }

    private static void CheckCoats(ContentReport report, HeroPropertiesConfig fighters)
    {
        if (report.Read<HeroSkinParametersConfig>(Coats) is not { } coats)
            return;
        report.Count("coats", coats.records.Length);
        HeroPropertiesSrc[] skins = [.. fighters.heroes.Where(static hero => hero.skinOfHero.Length > 0)];
        // Looks from the skins to the records, while the loop below looks the other way. This
        // fault is therefore filed under the heroes' config, where the skin stands, and the later
        // ones under that of the coats.
        foreach (HeroPropertiesSrc skin in skins.Where(skin => coats.records.All(record => record.reward != skin.id)))
            report.Fault(Fighters, skin.id, "is a coat that nobody can earn.");
        foreach (HeroSkinParametersConfig.Record record in coats.records)
        {
            void Fault(string reason) => report.Fault(Coats, record.reward, reason);

            if (skins.All(skin => skin.id != record.reward))
                Fault("is no hero's coat.");
            if (!HeroSkinTaskFactory.Kinds.Contains(record.task_id))
                Fault($"there is no task '{record.task_id}'.");
            if (record.task_id == "UnlockWave" && !waves.Contains(record.wave_type))
                Fault($"there are no waves '{record.wave_type}'.");
            // The or joins patterns within one is, so the number test applies to all three tasks.
            if (record.task_id is "UnlockWave" or "GainPvpRank" or "PlayPvpXDays" && !int.TryParse(record.custom, out _))
                Fault($"custom is '{record.custom}', and no number.");
            if (record.task_id == "PayGold" && record.gold < 1)
                Fault("is bought for nothing.");
            if (record.task_id == "BuildBuilding" && !IsHouse(report, record.custom))
                Fault($"there is no house '{record.custom}'.");
        }
    }

    /// <summary>
    /// Expects a name and a grade parted by a single underscore: Forge_3 passes if a house named
    /// Forge has at least 3 grades. Forge alone or Old_Forge_3 does not split into two parts and
    /// fails, as does an unknown house.
    /// </summary>
    private static bool IsHouse(ContentReport report, string custom) =>
        custom.Split('_') is [var name, var grade]
        && int.TryParse(grade, out int level)
        && report
            .Read<BuildingParametersConfig>("Metagame/CityBuilder/BuildingsConfig.json")
            ?.cityBuildingConfigs.FirstOrDefault(house => house.name == name)
            is { } found
        && found.grades.Length >= level;
}
