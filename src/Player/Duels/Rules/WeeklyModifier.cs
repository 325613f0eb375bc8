/*
 * Keeps the rule of the current week and shows its text. Update asks the repository for the week's
 * rule and replaces the week number and all values taken from the rule together; it runs in the
 * constructor and when modifierInfo is read in another week. ShowDescription hands on the kept
 * week number, not the clock's, so the dialog describes the rule that is held here even if a new
 * week has begun.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Dialogs;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Player.Duels.Rules;

/// <summary>The rule of this week.</summary>
public interface IWeeklyModifier
{
    /// <summary>The rule's type; empty in a week without a rule.</summary>
    string type { get; }
    int value { get; }

    /// <summary>
    /// The rule to show. Reading it switches to a new week's rule; the other members change only then, so that a battle uses the rule that
    /// the player has seen.
    /// </summary>
    IWeeklyModifierInfo modifierInfo { get; }
    IColliseumModifier? battleModifier { get; }
    void ShowDescription();
}

public interface IWeeklyModifierInfo
{
    IColliseumModifierResource? icon { get; }
}

public sealed class WeeklyModifier : ObjectUnderProfiler, IWeeklyModifier
{
    /// <summary>
    /// Has to be a Monday, since weeks are counted in sevens of days from here: 8 December 2019
    /// gives 6 / 7 + 1 = 1, and 9 December gives 7 / 7 + 1 = 2.
    /// </summary>
    private static readonly DateTimeOffset firstMonday = new(2019, 12, 2, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Stays the same object for good. Update changes only its icon, so whoever holds it sees the
    /// new one.
    /// </summary>
    private readonly WeeklyModifierInfo info = new();
    private readonly IClock clock;
    private readonly IModifiersRepository modifiersRepository;
    private readonly IWeeklyModifierDescriptionDisplay descriptionDisplay;
    private int currentWeek;

    public WeeklyModifier(IClock clock, IModifiersRepository modifiersRepository, IWeeklyModifierDescriptionDisplay descriptionDisplay)
    {
        (this.clock, this.modifiersRepository, this.descriptionDisplay) = (clock, modifiersRepository, descriptionDisplay);
        // Fills the members at once, so that they can be used before modifierInfo is first read.
        Update();
    }

    public string type { get; private set; } = "";
    public int value { get; private set; }
    public IColliseumModifier? battleModifier { get; private set; }

    public IWeeklyModifierInfo modifierInfo
    {
        get
        {
            // Any difference counts, so a clock that was set back brings back the earlier week's
            // rule too.
            if (GetWeekAt(clock.date) != currentWeek)
                Update();
            return info;
        }
    }

    /// <returns>The week's number, counted from 1. Weeks begin on Monday, UTC.</returns>
    public static int GetWeekAt(int time) => (DateTimeOffset.FromUnixTimeSeconds(time) - firstMonday).Days / 7 + 1;

    public void ShowDescription() => descriptionDisplay.Show(currentWeek);

    private void Update()
    {
        currentWeek = GetWeekAt(clock.date);
        // Without a rule this is null, and the defaults below clear what the last week left
        // behind.
        IModifier? modifier = modifiersRepository.GetModifierFor(currentWeek);
        (type, value, battleModifier, info.icon) = (modifier?.id ?? "", modifier?.value ?? 0, modifier?.ToBattleModifier(), modifier?.icon);
    }

    public sealed class WeeklyModifierInfo : IWeeklyModifierInfo
    {
        public IColliseumModifierResource? icon { get; set; }
    }
}

public interface IWeeklyModifierDescriptionDisplay
{
    void Show(int weekNo);
}

public sealed class WeeklyModifierDescriptionDisplay(
    IModifiersRepository modifiersRepository,
    IInterpreter interpreter,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IWeeklyModifierDescriptionDisplay
{
    /// <summary>
    /// Only the name is translated here, since the description was already translated when the
    /// modifier was built.
    /// </summary>
    public void Show(int weekNo) =>
        messageDialog.ShowMessage(
            modifiersRepository.GetModifierFor(weekNo) is { } modifier
                ? $"{interpreter.Translate(modifier.nameId)}<br><br>{modifier.description}"
                : interpreter.Translate("pvp/ID_NO_WEEKLY_MODIFIER"),
            null
        );
}
