using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Speech;

/// <summary>The display of written conversations. Each place in which they are played has its own.</summary>
public interface IScenarioSpeechViewService
{
    /// <summary>Runs a speech once no other is running in this place.</summary>
    IEnumerator WhileBusySemaphore(IEnumerator body);

    /// <summary>Shows the lines of a conversation. The place may pause the game meanwhile.</summary>
    IEnumerator ShowYield(IEnumerator body);

    /// <summary>Whether a line in this part of the screen would cover somebody whom the player wants to see.</summary>
    /// <param name="place">A part of the screen, in pixels.</param>
    bool IsTaken(Rectangle place) => false;

    Sprite? FindHeroAvatar(string characterId);

    /// <summary>The speaker's name; empty when there is none.</summary>
    string FindHeroName(string characterId);
}
