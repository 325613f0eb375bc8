using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Adventures;

/// <summary>Who is asked for.</summary>
public interface IAdventureParticipantRestrictions
{
    bool Satisfy(IHero hero);
    string Localize();
}
