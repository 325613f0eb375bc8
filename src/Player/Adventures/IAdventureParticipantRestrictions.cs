using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Adventures;

/// <summary>The conditions that a hero must fulfil to go on an adventure.</summary>
public interface IAdventureParticipantRestrictions
{
    bool Satisfy(IHero hero);
    string Localize();
}
