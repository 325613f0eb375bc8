using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Player.Duels.Rules;

/// <summary>A rule that holds for a week.</summary>
public interface IModifier
{
    string id { get; }
    string nameId { get; }

    /// <summary>The rule's text, translated and with its numbers.</summary>
    string description { get; }
    IColliseumModifierResource icon { get; }
    int value { get; }
    IColliseumModifier ToBattleModifier();
}

public interface IModifiersRepository
{
    /// <returns>None for a week without a rule.</returns>
    IModifier? GetModifierFor(int weekNo);

    /// <returns>None for an empty name, and for a rule that the game no longer has.</returns>
    IModifier? GetModifierBy(string modifierType, int value);
}

public sealed class ModifiersRepository(IWeeklyModifiersConfig config, IBattleModifierBuilder builder)
    : ObjectUnderProfiler,
        IModifiersRepository
{
    public IModifier? GetModifierFor(int weekNo)
    {
        int week = (weekNo - 1) % config.weeksTotal;
        IWeeklyModifierSettings settings = config.GetModifierSettingsAt((week < 0 ? week + config.weeksTotal : week) + 1);
        return GetModifierBy(settings.modifierType, settings.value);
    }

    public IModifier? GetModifierBy(string modifierType, int value) =>
        config.GetModifierSettings(modifierType) is { } settings
            ? new Modifier(settings.type, settings.nameLocalizationId, value, builder.Build(settings, value))
            : null;

    public sealed record Modifier(string id, string nameId, int value, IColliseumModifier battleModifier) : IModifier
    {
        public string description => battleModifier.description;
        public IColliseumModifierResource icon => battleModifier.icon;

        public IColliseumModifier ToBattleModifier() => battleModifier;
    }
}
