/*
 * Chooses how the enemies of a wave are improved, and reads these improvements from the content's
 * text. EnemiesIncreaseText does the parsing while the event's configuration is created, so the
 * chooser only picks from finished lists. The index that comes with a choice can be handed to
 * GetIncreaseForWaveByIndex later to get the same improvement again, as long as the wave's list
 * keeps its order.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Enemies grow from wave to wave, each time in one of the ways that are written for it.</summary>
public interface IColliseumEnemiesIncreaseChooser
{
    /// <param name="waveIndex">1 is the first wave.</param>
    /// <returns>The enemies' improvement and its index; null and -1 where they fight as they are.</returns>
    (IColliseumImprovement? increase, int index) ChooseEnemiesIncreaseForWave(int waveIndex);
    IColliseumImprovement? GetIncreaseForWaveByIndex(int wave, int increaseIndex);
}

public sealed class ColliseumEnemiesIncreaseChooser(IRandom<int> intRandom, IColliseumEventConfig config)
    : ObjectUnderProfiler,
        IColliseumEnemiesIncreaseChooser
{
    public (IColliseumImprovement? increase, int index) ChooseEnemiesIncreaseForWave(int waveIndex)
    {
        IReadOnlyList<ColliseumImprovement> variants = config.GetEnemiesIncreaseVariantsFor(waveIndex);
        if (variants.Count == 0)
            return (null, -1);
        // The result is used as an index at once, so the upper bound has to be exclusive.
        int index = intRandom.Range(0, variants.Count);
        return (variants[index], index);
    }

    /// <summary>
    /// Where a wave has no improvements, the index isn't looked at, so the -1 from the choice leads
    /// back to null. Otherwise it must lie within the list, or this throws.
    /// </summary>
    public IColliseumImprovement? GetIncreaseForWaveByIndex(int wave, int increaseIndex) =>
        config.GetEnemiesIncreaseVariantsFor(wave) is { Count: > 0 } variants ? variants[increaseIndex] : null;
}

/// <summary>Reads a wave's improvements from a list such as ["Might:2,MaxHp:50", "Luck:3"].</summary>
internal static class EnemiesIncreaseText
{
    /// <summary>
    /// The names that content may use, matched with their case. "Kindred" and "Armor" differ from
    /// the enum's own names, so the table can't be replaced by parsing the enum.
    /// </summary>
    private static readonly Dictionary<string, UnitRpgParamMod.Name> stats = new(StringComparer.Ordinal)
    {
        ["MaxHp"] = UnitRpgParamMod.Name.MaxHp,
        ["Might"] = UnitRpgParamMod.Name.Might,
        ["Luck"] = UnitRpgParamMod.Name.Luck,
        ["Regeneration"] = UnitRpgParamMod.Name.Regeneration,
        ["Intelligence"] = UnitRpgParamMod.Name.Intelligence,
        ["Dexterity"] = UnitRpgParamMod.Name.Dexterity,
        ["Kindred"] = UnitRpgParamMod.Name.KindredChance,
        ["Armor"] = UnitRpgParamMod.Name.inputDamageBonus,
    };

    /// <param name="field">Names the place of a text that can't be read.</param>
    /// <exception cref="ContentException"/>
    public static ColliseumImprovement[] Read(string text, string field)
    {
        // Only an empty text means that there is no improvement. An empty JSON list is taken for a
        // mistake and refused at the end.
        if (text.Length == 0)
            return [];
        try
        {
            string[] variants = JsonSerializer.Deserialize<string[]>(text) ?? [];
            if (variants.Length > 0)
                return [.. variants.Select(ReadVariant)];
        }
        catch (Exception wrong) when (wrong is JsonException or ArgumentException or FormatException)
        {
            // Parsing errors don't know where the text stands; the field adds the event and the
            // wave.
            throw new ContentException($"{field}: {wrong.Message}");
        }
        // Reached by "[]" and by "null", which are valid JSON but offer nothing to draw.
        throw new ContentException($"{field}: the list is empty.");
    }

    /// <summary>
    /// Makes one improvement of all the pieces together: "Might:2,MaxHp:50" gives 2 Might and 50
    /// MaxHp to the same enemies. Nothing is trimmed, so a space after the comma makes the next
    /// name unknown. Negative numbers are read too and weaken the enemies.
    /// </summary>
    private static ColliseumImprovement ReadVariant(string variant)
    {
        ColliseumImprovement improvement = new();
        foreach (string piece in variant.Split(','))
        {
            string[] parts = piece.Split(':');
            if (parts.Length != 2)
                throw new FormatException($"\"{piece}\" is no increase such as \"Might:2\".");
            if (!stats.TryGetValue(parts[0], out UnitRpgParamMod.Name stat))
                throw new ArgumentException($"Unknown draft mode passive type: {parts[0]}.");
            improvement.AddStatIncrease(new ColliseumStatIncrease(int.Parse(parts[1], CultureInfo.InvariantCulture), stat));
        }
        return improvement;
    }
}
