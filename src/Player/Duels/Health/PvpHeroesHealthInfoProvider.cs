/*
 * Passes on each change of a hero's healing time as a record of his health, one hero per event.
 */
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Player.Duels.Health;

/// <summary>Reports the health of all wounded heroes once a second.</summary>
public sealed class PvpHeroesHealthInfoProvider : ListeningObject, IPvpHeroesHealthInfoProvider
{
    private readonly IHeroesHealthProvider healthProvider;

    public PvpHeroesHealthInfoProvider(IHeroesHealthProvider healthProvider)
    {
        this.healthProvider = healthProvider;
        // The same method group is added and removed, so the second action undoes exactly what the
        // first did.
        Listen(() => healthProvider.OnHeroHealthRestoreTimeChanged += Tell, () => healthProvider.OnHeroHealthRestoreTimeChanged -= Tell);
    }

    public event HeroHealthChangedDelegate? OnHeroHealthChanged;

    /// <summary>
    /// Health is read when the event arrives. The cast comes before the division: 50 of 200 gives
    /// 0.25, where whole numbers would give 0.
    /// </summary>
    private void Tell(string heroId, int timeLeft) =>
        OnHeroHealthChanged?.Invoke(
            new PvpHeroHealthInfo(heroId, (float)healthProvider.GetHeroHealth(heroId) / healthProvider.GetHeroMaxHealth(heroId), timeLeft)
        );

    public sealed record PvpHeroHealthInfo(string heroId, float healingFraction, int healingDuration) : IPvpHeroHealthInfo;
}
