/*
 * Writes the words of a rule on a red banner, then runs the inherited Show.
 */
namespace Viruzurive.BattleScene.Banners;

/// <summary>Announces a special rule of this battle.</summary>
public sealed class NotificationModifier : NotificationBase
{
    public required LocalizedText notificationTitle { get; init; }
    public required LocalizedText modifierName { get; init; }
    public required Label modifierDescription { get; init; }

    /// <summary>
    /// Nothing runs until the routine is first stepped. The words are then written before the
    /// inherited Show waits for an earlier banner.
    /// </summary>
    public IEnumerator Show(string modifierNameId, string modifierDescription, string notificationTitleId)
    {
        BackgroundRed();
        (notificationTitle.key, modifierName.key) = (notificationTitleId, modifierNameId);
        this.modifierDescription.text = modifierDescription;
        yield return Show(tapTrigger: false);
    }
}
