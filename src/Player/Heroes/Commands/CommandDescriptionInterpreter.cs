/*
 * Turns a spell into text for the player: its translated description with coloured amounts, and
 * its price if asked for. Both ways to describe a spell meet in Fill and differ only in the
 * function that gives the amounts of an operation, either worked out for a hero or taken from the
 * spell itself. The variants with a price add GetPrice to the finished description, after a space
 * or an empty line.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Heroes.Commands;

/// <summary>
/// Describes what a spell does. With a hero, the text has the numbers that he reaches; without one, those of the spell itself.
/// </summary>
public interface ICommandDescriptionInterpreter
{
    /// <param name="might">The hero's might in battle.</param>
    string Translate(IHeroCommand command, int might, IHero hero, bool useInventory);
    string TranslateWithPrice(IHeroCommand command, int might, IHero hero, bool useInventory);
    string TranslateWithPriceNewLine(IHeroCommand command, int might, IHero hero, bool useInventory);
    string Translate(IHeroCommand command);
    string TranslateWithPrice(IHeroCommand command);
    string TranslateWithPriceNewLine(IHeroCommand command);
    string TranslateUpgradeCost(IHeroCommand command);
}

public sealed class CommandDescriptionInterpreter(IInterpreter interpreter) : ObjectUnderProfiler, ICommandDescriptionInterpreter
{
    public const string DEFAULT_COLOR_BLUE = "#AEE1FE";

    public string Translate(IHeroCommand command, int might, IHero hero, bool useInventory)
    {
        // A text that the hero has for this spell wins and is returned as it is: no amounts are
        // filled in, and the note on evasion isn't added.
        if (hero.GetIngameSpellDescription(command.commandId) is { Length: > 0 } battleText)
            return battleText;
        bool isAdjacent = command.IsAdjacent();
        return Fill(command, operation =>
            (operation.GetMinPower(might, hero, isAdjacent, useInventory), operation.GetMaxPower(might, hero, isAdjacent, useInventory))
        );
    }

    public string TranslateWithPrice(IHeroCommand command, int might, IHero hero, bool useInventory) =>
        $"{Translate(command, might, hero, useInventory)} {GetPrice(command)}";

    public string TranslateWithPriceNewLine(IHeroCommand command, int might, IHero hero, bool useInventory) =>
        $"{Translate(command, might, hero, useInventory)}\n\n{GetPrice(command)}";

    /// <summary>
    /// Amounts are shown without their sign, so an operation from -30 to -20 reads as 30 and 20.
    /// </summary>
    public string Translate(IHeroCommand command) =>
        Fill(command, static operation => (Math.Abs(operation.value), Math.Abs(operation.valueMax)));

    public string TranslateWithPrice(IHeroCommand command) => $"{Translate(command)} {GetPrice(command)}";

    public string TranslateWithPriceNewLine(IHeroCommand command) => $"{Translate(command)}\n\n{GetPrice(command)}";

    public string TranslateUpgradeCost(IHeroCommand command)
    {
        // The order decides which cost is shown: the first that isn't 0. With earth 3 and fire 5
        // the text says 3. If all are 0, Find returns 0 and that is shown.
        int[] costs = [command.GetAir(), command.GetEarth(), command.GetFire(), command.GetWater()];
        return interpreter.Translate("spellbook/sb_upgrade_cost").Replace("{value}", Colour(Array.Find(costs, cost => cost != 0)));
    }

    /// <summary>
    /// Fills the numbers into a spell's description. "{min}", "{max}" and "{value}" stand for the amounts of its first operation that has
    /// any, "{min.2}" for those of the second.
    /// </summary>
    private string Fill(IHeroCommand command, Func<IHeroSpellOperation, (int Min, int Max)> amounts)
    {
        // Put replaces this variable at each call, so every operation works on the text that the
        // earlier ones left.
        string text = interpreter.Translate(command.descriptionId);
        bool named = false;
        for (int i = 0; i < command.GetOperationsCount(); i++)
        {
            (int min, int max) = amounts(command.GetOperation(i));
            // If the first operation has 0 and 0 and the second 5 and 8, "{min}" and "{min.2}"
            // both become 5, while "{min.1}" becomes 0. If no operation has an amount, the names
            // without a number stay in the text.
            if (!named && (min != 0 || max != 0))
            {
                named = true;
                Put("");
            }
            // Operations are numbered from 1 in the texts but from 0 in the command.
            Put(string.Create(CultureInfo.InvariantCulture, $".{i + 1}"));

            // "{value}" gets the lower amount, just as "{min}" does.
            void Put(string suffix) =>
                text = text.Replace($"{{min{suffix}}}", Colour(min))
                    .Replace($"{{value{suffix}}}", Colour(min))
                    .Replace($"{{max{suffix}}}", Colour(max));
        }
        // Only damage spells that can't be evaded get the extra sentence.
        return command.IsDamageSpell() && !command.IsEvasionAllowed() ? $"{text} {interpreter.Translate("ui/spell_no_evasion")}" : text;
    }

    /// <summary>
    /// Elements that cost nothing are left out and the rest are joined by a plus, each as a sprite
    /// followed by its number. The sprite for air is called "wind". A spell without requirements is
    /// described as free instead.
    /// </summary>
    private string GetPrice(IHeroCommand command)
    {
        if (!command.HasRequirements())
            return $"{Localization.Loc("ui/tooltip_cost")} {Localization.Loc("ui/spell_is_free")}";
        (string Name, int Cost)[] costs =
        [
            ("wind", command.GetAir()),
            ("earth", command.GetEarth()),
            ("fire", command.GetFire()),
            ("water", command.GetWater()),
        ];
        return interpreter.Translate("ui/tooltip_cost")
            + string.Join(
                " + ",
                costs
                    .Where(element => element.Cost > 0)
                    .Select(element => string.Create(CultureInfo.InvariantCulture, $"<sprite name=\"{element.Name}\">{element.Cost}"))
            );
    }

    private static string Colour(int amount) =>
        string.Create(CultureInfo.InvariantCulture, $"<color={DEFAULT_COLOR_BLUE}>{amount}</color>");
}
