/*
 * Registers the week's rule and the repository of rules behind it, then notes whether the rule
 * differs from the last one stored. LoadSigns supplies the icons and keeps them registered beyond
 * the metagame. PvpModeLoader requires the week's rule, so it must run later.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Duels.Loading;

public sealed class WeeklyModifiersLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        ModifiersRepository modifiers = new(
            servicesProvider.Require<IConfigsRepository>().GetConfig<IWeeklyModifiersConfig>("")!,
            new BattleModifierBuilder(servicesProvider.LoadSigns(), interpreter)
        );
        WeeklyModifier weekly = new(
            servicesProvider.Require<IClock>(),
            modifiers,
            new WeeklyModifierDescriptionDisplay(modifiers, interpreter, servicesProvider.Require<IMessageDialog>())
        );
        servicesProvider.Register(weekly, GameData.Metagame);
        servicesProvider.Register(modifiers, GameData.Metagame);
        // Until the player is ready for defence nothing is stored, so the first rule noted is the
        // one in force at that time.
        if (servicesProvider.Require<IPvpModeStorage>().readyForDefence)
            NoteChange(servicesProvider.Require<IWeeklyModifierStorage>(), weekly.type);
        resultCallback?.Invoke(true);
    }

    /// <summary>Notes that the rule has changed. The first rule that a player sees isn't announced as new.</summary>
    private static void NoteChange(IWeeklyModifierStorage storage, string type)
    {
        if (storage.lastWeeklyModifier == type)
            return;
        // This test needs the old value, so it stands before the assignment. With null stored, "A"
        // is saved without a flag; a later "B" sets the flag and replaces "A"; a second "B"
        // returns above and leaves the flag as it was.
        if (storage.lastWeeklyModifier is not null)
            storage.weeklyModifierChanged = true;
        storage.lastWeeklyModifier = type;
    }
}
