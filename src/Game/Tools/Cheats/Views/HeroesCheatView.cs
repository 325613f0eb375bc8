/*
 * Displays the hero handed to FillWith and reports clicks as events. The view holds neither the
 * list of heroes nor the current position in it: next, previous and a changed value are requests
 * to the listener. New values appear when FillWith is called again.
 */
using System.Globalization;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>The area of heroes: it shows one at a time, with all of his values that can be raised and lowered.</summary>
public sealed class HeroesCheatView : CheatPanel
{
    public event Action<IAppliedHeroCheat>? OnHeroCheated;
    public event Action? OnShowNextHero;
    public event Action? OnShowPreviousHero;
    public event Action? OnEverybodyTaught;

    public required Label heroName { get; init; }
    public required MiniAvatarViewBase avatar { get; init; }
    public required Label heroLevel { get; init; }
    public required Label luckValue { get; init; }
    public required Label mightValue { get; init; }
    public required Label intelligenceValue { get; init; }
    public required Label regenerationValue { get; init; }
    public required Label vitalityValue { get; init; }
    public required Label agileValue { get; init; }
    public required Label experienceValue { get; init; }

    /// <param name="info">None while nobody lives in the town.</param>
    public void FillWith(CheatedHeroInfo? info)
    {
        heroName.text = info?.name ?? "Nobody lives here yet.";
        heroLevel.text = info is null ? "" : "Level " + Write(info.level);
        // Cleared first, so that the former hero's portrait does not stay when info is null; in
        // that case the next line does nothing.
        avatar.Clear();
        info?.heroResource.ConnectToPortrait(avatar);
        // With no info, each value is null and its label becomes empty. A real 0 is still written
        // as "0", since the test is for null and not for zero.
        foreach (
            (Label label, int? value) in ((Label, int?)[])
                [
                    (luckValue, info?.luck),
                    (mightValue, info?.might),
                    (intelligenceValue, info?.intelligence),
                    (regenerationValue, info?.regeneration),
                    (vitalityValue, info?.vitality),
                    (agileValue, info?.agility),
                    (experienceValue, info?.experience),
                ]
        )
            label.text = value is { } known ? Write(known) : "";
    }

    public void OnNextHeroButtonClicked() => OnShowNextHero?.Invoke();

    public void OnPreviousHeroButtonClicked() => OnShowPreviousHero?.Invoke();

    public void TeachEverybody() => OnEverybodyTaught?.Invoke();

    /// <summary>
    /// Hands the cheat on unread. The labels keep their old numbers until the next FillWith.
    /// </summary>
    public void Apply(IAppliedHeroCheat cheat) => OnHeroCheated?.Invoke(cheat);

    private static string Write(int value) => value.ToString(CultureInfo.InvariantCulture);
}
