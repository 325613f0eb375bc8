/*
 * Passes a provider's health changes on to a callback, for one hero at a time, from Begin until
 * End or the next Begin.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>Keeps the health on an open card true while the hero recovers.</summary>
internal sealed class FollowedHealth : ListeningObject
{
    public void Begin(IHero hero, IHeroesHealthProvider provider, Action<int> show)
    {
        // FillStats picks the id by the same rule, so the first number and the later ones belong
        // together.
        string id = hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;
        End();
        Listen(() => provider.OnHeroHealthChanged += Follow, () => provider.OnHeroHealthChanged -= Follow);

        void Follow(string changedId, int health)
        {
            if (changedId == id)
                show(health);
        }
    }

    public void End() => StopListening();
}
