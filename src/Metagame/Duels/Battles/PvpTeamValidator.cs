/*
 * Lets an attack team pass only after two steps: an empty team gets a message and the success
 * callback is not called, while any other team goes to the healer, which decides whether and when
 * that callback runs.
 */
using Viruzurive.Metagame.Duels.Health;

namespace Viruzurive.Metagame.Duels.Battles;

public interface IPvpTeamValidator
{
    /// <param name="validationSuccessCallback">Called only for a team that may fight.</param>
    void ValidateTeam(IReadOnlyList<string> attackTeam, Action validationSuccessCallback);
}

public sealed class PvpTeamValidator(IMessageDialog messageDialog, IPvpTeamHealer heroesHealer) : ObjectUnderProfiler, IPvpTeamValidator
{
    public void ValidateTeam(IReadOnlyList<string> attackTeam, Action validationSuccessCallback)
    {
        if (attackTeam.Count == 0)
            messageDialog.ShowMessageId("default/ID_SELECT_ATTACK_TEAM", null);
        else
            heroesHealer.TryHeal(attackTeam, () => validationSuccessCallback());
    }
}
