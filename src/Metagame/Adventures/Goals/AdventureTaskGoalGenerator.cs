/*
 * Makes goals in two ways, by running the configurators over fresh GoalPrefs or by reading saved
 * ones, and both ways end in Build. Build looks up the restrictions and translates the texts, so a
 * saved goal is checked against the present settings and texts just like a new one. Null means
 * that there is no usable goal, and callers have to expect it.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Adventures.Participants;
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures.Goals;

public interface IAdventureTaskGoalGenerator
{
    /// <param name="previousGoal">The goal that the new one replaces. The new one is rarer, if that is possible.</param>
    IAdventureTaskGoal? GenerateGoal(IAdventureTaskGoal? previousGoal);

    /// <returns>The goal, or null when the text isn't a goal or names something that no longer exists.</returns>
    IAdventureTaskGoal? DeserializeGoal(string savedGoal);
}

public sealed class AdventureTaskGoalGenerator(
    IInterpreter interpreter,
    IAdventureParticipantRestrictionsBuilder restrictionsBuilder,
    IAdventureTaskGoalConfigurator[] configurators
) : ObjectUnderProfiler, IAdventureTaskGoalGenerator
{
    public IAdventureTaskGoal? GenerateGoal(IAdventureTaskGoal? previousGoal)
    {
        GoalPrefs prefs = new() { goalType = previousGoal?.adventureType ?? AdventureType.None };
        // The order of the array counts, since each configurator may read what earlier ones wrote
        // into the same prefs.
        foreach (IAdventureTaskGoalConfigurator configurator in configurators)
            configurator.Fill(prefs);
        return Build(prefs);
    }

    public IAdventureTaskGoal? DeserializeGoal(string savedGoal)
    {
        if (savedGoal.Length == 0)
            return null;
        try
        {
            // JSON can put null into properties that are declared as never null, so both are
            // checked here before Build uses them.
            return JsonSerializer.Deserialize<GoalPrefs>(savedGoal) is { staticText: not null, staticTextParams: not null } prefs
                ? Build(prefs)
                : null;
        }
        catch (JsonException broken)
        {
            Log.Warning($"AdventureTaskGoalGenerator.DeserializeGoal ~ the saved goal can't be read: {broken.Message}");
            return null;
        }
    }

    private AdventureTaskGoal? Build(GoalPrefs prefs)
    {
        if (
            prefs.goalType == AdventureType.None
            || restrictionsBuilder.CreateFor(prefs.goalType, prefs.chapterIndex, prefs.staticText) is not { } restrictions
        )
            return null;
        // The minimum count is the highest gap number plus one: a text with {0} and {2} needs
        // three params. Formatting with fewer would throw.
        CompositeFormat text = CompositeFormat.Parse(interpreter.Translate(prefs.staticText));
        if (text.MinimumArgumentCount > prefs.staticTextParams.Length)
            return null; // written anew since
        // The params are text keys as well, so they are translated before they go into the gaps.
        string description = string.Format(CultureInfo.InvariantCulture, text, [.. prefs.staticTextParams.Select(interpreter.Translate)]);
        return new(
            prefs,
            description,
            interpreter.Translate(AdventureTaskGoal.PostcardKey(prefs.staticText)),
            interpreter.Translate(AdventureTaskGoal.OutcomeKey(prefs.staticText)),
            restrictions
        );
    }
}
