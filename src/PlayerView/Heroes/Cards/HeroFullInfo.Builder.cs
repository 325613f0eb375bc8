/*
 * Turns a hero into the finished texts and numbers of his card. BuildFor is the way in: it fills a
 * HeroFullInfo from top to bottom, with helpers for the story, the level tooltip, the stats, the
 * commands, the traits and the slots. Two switches steer it and have to be set before the call:
 * allowInventoryInfo decides whether equipment counts, letChangeInventory whether the slots offer
 * changes. The slot helpers share one filter, which is locked anew before each search.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.Cards;

public sealed partial class HeroFullInfo
{
    /// <summary>Reads a hero as his card shows him. All numbers come from the hero himself, as those of a battle do.</summary>
    public sealed class Builder(
        IInterpreter interpreter,
        HeroDescriptionCutter descriptionCutter,
        ICommandDescriptionInterpreter commandDescriptions,
        IInventoryRepository? inventories,
        IHeroesRepository? heroes,
        HeroPropertiesHelper propertiesHelper,
        IHeroesMaxLevelsProvider maxLevels,
        IHeroKindredLevelsRepository kindredLevels
    )
    {
        /// <summary>
        /// Keeps the hint of an empty slot short, however many things the player owns.
        /// </summary>
        private const int MostThingsNamed = 3;

        /// <summary>
        /// Shared by DescribeSlot and TellOfOthersThings. Whoever locks it has to finish the search
        /// before the next Lock, which replaces the conditions.
        /// </summary>
        private readonly InventoryFilter filter = new();

        /// <summary>Whether the card shows the hero's equipment and adds its bonuses.</summary>
        public bool allowInventoryInfo { get; set; }
        /// <summary>
        /// Has no effect while allowInventoryInfo is false, since DescribeSlot then returns before
        /// it reads this.
        /// </summary>
        public bool letChangeInventory { get; set; }

        public HeroFullInfo BuildFor(IHero hero, IHeroesHealthProvider healthProvider, bool heroIsMercenary)
        {
            HeroFullInfo info = new()
            {
                id = hero.id,
                avatar = hero.avatarResource,
                character = hero.character,
            };
            // The short name wins; the full one steps in when the short id is empty.
            info.name = interpreter.Translate(hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId);
            // The cutter gives an empty text when even the first part needs a higher level than
            // the hero has. The card then shows the text for an unknown biography.
            info.description = descriptionCutter.CutDescription(TellStoryOf(hero), hero.currentLevel);
            if (info.description.Length == 0)
                info.description = interpreter.Translate("default/ID_UNKNOWN_HERO_BIOGRAPHY");
            // Names a monument only for a hero of the metagame who is neither bot nor mercenary,
            // has reached his highest level and has a monument id. Otherwise the name stays empty.
            // This has to come before the level tooltip, which is built from it.
            if (
                !heroIsMercenary
                && hero is { isBot: false, isHeroFromMetagame: true }
                && hero.currentLevel >= maxLevels.GetHeroMaxLevel(hero.id)
                && maxLevels.GetRaisingMonumentId(hero.id) is { Length: > 0 } monument
            )
                info.raisingMonument = interpreter.Translate(monument);
            (info.level, info.levelTooltip) = (hero.currentLevel, GetLevelTooltip(hero, heroIsMercenary, info.raisingMonument));
            FillStats(info, hero, healthProvider);
            info.firstCommand = Describe(hero.firstCommand, hero);
            info.secondCommand = Describe(hero.secondCommand, hero);
            info.thirdCommand = Describe(hero.thirdCommand, hero);
            // A hero without a class, kindred or race keeps the empty trait that HeroFullInfo
            // starts with, so these are never set to null here.
            if (hero.heroClass is { } heroClass)
                info.heroClass = Describe(heroClass, kindredLevels.GetModifierByLevelText(hero.currentLevel, heroClass.id));
            // No value is passed, so a "{value}" in this text would stay as it stands.
            if (hero.heroKindred is { } kindred)
                info.heroKindred = Describe(kindred, null);
            if (hero.heroRace is { } race)
                info.heroRace = Describe(race, GetRaceModifier(hero.currentLevel, race.id));
            // The place in the array is the slot's number: a total of 3 gives slots 0, 1 and 2.
            info.slots = [.. Enumerable.Range(0, hero.inventorySlotsTotal).Select(slot => DescribeSlot(hero, slot, heroIsMercenary))];
            return info;
        }

        // The later parts of the story have a text of their own, since other windows only tell the first. Not every hero has them.
        private string TellStoryOf(IHero hero)
        {
            string laterId = hero.descriptionId + "_LATER",
                first = interpreter.Translate(hero.descriptionId),
                later = interpreter.Translate(laterId);
            // A missing text is recognised by Translate giving the key back. The "<lvl=0>" is
            // needed because the cutter drops what stands before the first marker. With "A" and
            // "<lvl=5>B", a hero of level 3 gets "A" and the notice with 5 in it, and one of level
            // 5 gets "AB".
            return later == laterId ? first : $"<lvl=0>{first}{later}";
        }

        /// <summary>
        /// The order of the checks matters: a mercenary gets his own text even if he is also a bot,
        /// and only a metagame hero who is neither gets as far as the level limits.
        /// </summary>
        private string GetLevelTooltip(IHero hero, bool heroIsMercenary, string raisingMonument)
        {
            if (heroIsMercenary)
                return interpreter.Translate("default/ID_MERCENARY_LEVEL_TOOLTIP");
            if (hero.isBot)
                return interpreter.Translate("default/ID_NEXT_BOT_HERO_LEVEL_POINTS");
            if (!hero.isHeroFromMetagame)
                return interpreter.Translate("default/ID_USER_LEVEL_TOOLTIP");
            // The "{0}" stands for something else in each case: the points still missing below the
            // highest level, the monument's name at it, or the level reached if there is no
            // monument to name.
            return hero.currentLevel < maxLevels.GetHeroMaxLevel(hero.id)
                    ? interpreter
                        .Translate("default/ID_NEXT_HERO_LEVEL_POINTS")
                        .Replace("{0}", hero.pointsTillNextLevel.ToString(CultureInfo.InvariantCulture))
                : raisingMonument.Length > 0
                    ? interpreter.Translate("default/ID_MAX_HERO_LEVEL_ACHIEVED_TOOLTIP").Replace("{0}", raisingMonument)
                : interpreter
                    .Translate("default/ID_HERO_MAX_LEVEL_ACHIEVED")
                    .Replace("{0}", hero.currentLevel.ToString(CultureInfo.InvariantCulture));
        }

        /// <summary>
        /// The allowInventoryInfo switch goes into the getters, so one setting decides for these
        /// stats whether equipment counts.
        /// </summary>
        private void FillStats(HeroFullInfo info, IHero hero, IHeroesHealthProvider healthProvider)
        {
            // Health is kept under the skin's id if the hero wears one. FollowedHealth compares
            // with the same id.
            info.health = healthProvider.GetHeroHealth(hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id);
            info.speed = hero.speed;
            (info.power, info.additionalPower) = (hero.GetMight(allowInventoryInfo), hero.additionalMight);
            // The helper converts the luck points first and the additional luck is added to its
            // result, not converted. The sum stops at 0: a converted 3 with an additional -5 shows
            // 0.
            info.luck = Math.Max(0, propertiesHelper.Luck(hero.GetLuck(allowInventoryInfo)) + hero.additionalLuck);
            info.additionalLuck = hero.additionalLuck;
            (info.life, info.additionalLife) = (hero.GetVitality(allowInventoryInfo), hero.additionalHp);
            (info.intelligence, info.additionalIntelligence) = (hero.GetIntelligence(allowInventoryInfo), hero.additionalIntelligence);
            (info.regeneration, info.additionalRegeneration) = (hero.GetRegeneration(allowInventoryInfo), hero.additionalRegeneration);
            (info.agility, info.additionalAgility) = (hero.GetDexterity(allowInventoryInfo), hero.additionalAgility);
            // Armor is summed here from three parts, so 2 from the damage bonus, 3 of the hero's
            // own and 1 additional show as 6. Power, life and the like take the getter's result as
            // it is.
            info.armor = hero.GetInputDamageBonus(allowInventoryInfo) + hero.armor + hero.additionalArmor;
            info.additionalArmor = hero.additionalArmor;
            // Without a kindred the level part counts as 0 and only the additional bonus remains.
            info.kindredBonus = (hero.heroKindred?.GetLevelParam(hero.currentLevel) ?? 0) + hero.additionalKindredBonus;
            info.additionalKindredBonus = hero.additionalKindredBonus;
        }

        /// <summary>
        /// A missing command gives null, not an empty entry. The description is worked out with the
        /// hero's final might under the same equipment switch as the stats.
        /// </summary>
        private CommandShortInfo? Describe(IHeroCommand? command, IHero hero) =>
            command is null
                ? null
                : new(
                    command.icon,
                    interpreter.Translate(command.nameId),
                    commandDescriptions.TranslateWithPriceNewLine(
                        command,
                        hero.GetFinalMight(allowInventoryInfo, propertiesHelper),
                        hero,
                        allowInventoryInfo
                    )
                );

        /// <summary>
        /// Puts the value, coloured, in place of "{value}". With null the text is left untouched.
        /// </summary>
        private TraitInfo Describe(IHeroTrait trait, string? value)
        {
            string text = interpreter.Translate(trait.descriptionId);
            return new(
                trait.id,
                interpreter.Translate(trait.nameId),
                value is null ? text : text.Replace("{value}", $"<color=#AEE1FE>{value}</color>"),
                trait.icon
            );
        }

        // The kindred bonus of the undead and of elves changes luck, which is shown as a chance in percent.
        private string GetRaceModifier(int level, string race)
        {
            string text = kindredLevels.GetModifierByLevelText(level, race);
            // Only a text that is a whole number is converted; any other comes back unchanged, as
            // it does for the other races.
            return race is "UNDEAD" or "ELF" && int.TryParse(text, CultureInfo.InvariantCulture, out int points)
                ? propertiesHelper.Luck(points).ToString(CultureInfo.InvariantCulture) + "%"
                : text;
        }

        /// <summary>
        /// Goes from the strongest obstacle to the weakest: slot unusable, slot still locked, slot
        /// filled, slot empty. The hint grows on the way, and the flags keep their false unless a
        /// step sets them.
        /// </summary>
        private InventorySlotInfo DescribeSlot(IHero hero, int slot, bool heroIsMercenary)
        {
            InventorySlotInfo info = new();
            if (heroIsMercenary || inventories is null || hero.GetSlotTypeAt(slot) == InventorySlotId.None || !allowInventoryInfo)
            {
                // The first reason that applies is told, so a mercenary's slot never blames the
                // missing inventories. The last three texts are reached only when the slot itself
                // has no type.
                info.hint = interpreter.Translate(
                    heroIsMercenary ? "default/ID_MERCENARY_INVENTORY_TOOLTIP"
                    : !allowInventoryInfo ? "default/ID_CANNOT_USE_INVENTORY_IN_REGIME"
                    : inventories is null ? "default/ID_NO_INVENTORIES_WARNING"
                    : hero.isBot ? "default/ID_INVENTORY_SLOT_NPC_TOOLTIP"
                    : hero.isHeroFromMetagame ? "default/ID_SLOT_DENIED"
                    : "default/ID_INVENTORY_UNAVAILABLE"
                );
                return info;
            }
            // A locked slot gets no slotType, and its hint names the level that opens it.
            if (hero.IsSlotUnlockedAt(slot))
            {
                info.slotType = hero.GetSlotTypeAt(slot);
                info.hint = interpreter.Translate(TooltipOf(info.slotType));
            }
            else
                info.hint = interpreter
                    .Translate("default/ID_SLOT_UNLOCKED")
                    .Replace("{0}", hero.GetSlotUnlockedLevelAt(slot).ToString(CultureInfo.InvariantCulture));
            // What is worn is added below the hint. Returning here leaves hasAvailableInventories
            // false for a filled slot, even if other things would fit.
            if (hero.GetInventoryAt(slot) is { } worn)
            {
                info.inventoryRenderResource = worn.renderResource;
                info.hint += $"\n\n{interpreter.Translate(worn.nameId)}\n{worn.TellBonuses()}";
                info.canBeDetached = letChangeInventory;
                info.canBeUpgraded = letChangeInventory && inventories.CanUpgradeInventory(worn.id);
                return info;
            }
            filter.Lock(info.slotType, hero);
            // Nothing is searched when the player can't change the equipment.
            info.hasAvailableInventories = letChangeInventory && inventories.SelectInventories(filter).Count > 0;
            // Things of others are worth telling only for an unlocked, empty slot that the player
            // could fill but has nothing for.
            if (letChangeInventory && !info.hasAvailableInventories && info.slotType != InventorySlotId.None)
                info.hint += TellOfOthersThings(info.slotType);
            return info;
        }

        /// <summary>
        /// Explains an empty slot when the player has equipment for it, but none for this hero: who wears it, or who may and from which
        /// level.
        /// </summary>
        private string TellOfOthersThings(InventorySlotId slot)
        {
            // Replaces the hero's lock with one for the slot alone. DescribeSlot has finished its
            // own search by now, and has returned earlier if there are no inventories.
            filter.Lock(slot, null);
            // Shorter user ids come first, so things with an empty one lead the list. Of five
            // things, two go unnamed.
            string[] things =
            [
                .. inventories!.SelectInventories(filter).OrderBy(thing => thing.userId.Length).Take(MostThingsNamed).Select(TellWhose),
            ];
            return things.Length == 0
                ? ""
                : $"\n\n{interpreter.Translate("default/ID_SLOT_THINGS_OF_OTHERS")}\n{string.Join('\n', things)}";
        }

        /// <summary>
        /// Without a hero repository, or when it finds no hero for the user id, the thing is told
        /// with its limits instead of its wearer.
        /// </summary>
        private string TellWhose(IInventory thing)
        {
            string name = interpreter.Translate(thing.nameId);
            if (heroes?.GetHeroBy(thing.userId) is not { } wearer)
                return $"{name}. {thing.GetLimitsString()}";
            string wearerId = wearer.shortNameId.Length > 0 ? wearer.shortNameId : wearer.nameId;
            return interpreter.Translate("default/ID_SLOT_THING_WORN").Replace("{0}", name).Replace("{1}", interpreter.Translate(wearerId));
        }

        /// <summary>
        /// The tooltip keys are put together at run time and stand nowhere in full, so they are
        /// listed from the enum. The value with the lowest number is left out.
        /// </summary>
        [ListsTextKeys]
        internal static IEnumerable<string> ListTextKeys() => Enum.GetValues<InventorySlotId>().Skip(1).Select(TooltipOf);

        /// <summary>
        /// The key follows the enum's name: a value called Abc gives "default/ID_SLOT_ABC_TOOLTIP".
        /// Renaming a value therefore needs a renamed text.
        /// </summary>
        private static string TooltipOf(InventorySlotId slot) => $"default/ID_SLOT_{slot.ToString().ToUpperInvariant()}_TOOLTIP";
    }
}
