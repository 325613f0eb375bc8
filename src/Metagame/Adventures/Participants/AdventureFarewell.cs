using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Time;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Adventures.Participants;

/// <summary>Asks the player whether a hero may leave for hours, since he will be missed: the only one of his class most of all.</summary>
/// <param name="getDuration">Tells how many seconds the hero will be away.</param>
public sealed class AdventureFarewell(
    Func<int> getDuration,
    IHeroesRepository heroesRepository,
    IQuestionDialog questionDialog,
    IInterpreter interpreter
) : ObjectUnderProfiler
{
    private const int Long = 3600;

    /// <param name="goes">Called when the hero may go; at once if he is back soon.</param>
    public void Ask(IHero hero, Action goes)
    {
        int seconds = getDuration();
        if (seconds < Long)
        {
            goes();
            return;
        }
        bool isOnlyOne = heroesRepository.unlockedUserHeroes.Count(other => other.heroClass?.id == hero.heroClass?.id) == 1;
        questionDialog.ShowQuestion(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate(isOnlyOne ? "adventures/ID_SEND_ONLY_ONE_QUESTION" : "adventures/ID_SEND_QUESTION"),
                interpreter.Translate(hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId),
                TimerTexts.Write(seconds, TextTimerView.Format.Chars),
                interpreter.Translate(hero.heroClass?.nameId ?? "")
            ),
            yes =>
            {
                if (yes)
                    goes();
            }
        );
    }
}
