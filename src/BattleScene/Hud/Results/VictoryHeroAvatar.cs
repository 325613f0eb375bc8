/*
 * Shows one hero's portrait and the label for the experience won. SetExperience or SetMaxLevel
 * writes the label at scale zero, so it stays unseen until PlayExperienceEffect springs it up or
 * FinishExperienceEffect shows it at once. A common letter size has to be set after the text,
 * because each writing restores the label's own style.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>A hero after the battle, with what he has learned.</summary>
public sealed class VictoryHeroAvatar : ComponentUnderProfiler
{
    private const int Thousand = 1000,
        Million = 1_000_000;
    private const float Swell = .35f;

    /// <summary>
    /// The number the label counts up to. Zero means there is nothing to count, as with the highest
    /// level, whose words must stay.
    /// </summary>
    private int earned;

    public required Image background { get; init; }
    public required Image icon { get; init; }
    public required Label experienceLabel { get; init; }

    /// <summary>The letters keep this size, however long the text is.</summary>
    public float experienceTextSize
    {
        get => experienceLabel.block.fontSize;
        set
        {
            experienceLabel.style = experienceLabel.style with { Size = value };
            // With a least share of 1 the text may no longer shrink to fit, which would undo the
            // common size.
            experienceLabel.leastShare = 1;
        }
    }

    public void SetImage(Sprite sprite, Vector4 color) => (icon.sprite, background.color) = (sprite, color);

    public void SetExperience(int experience)
    {
        earned = experience;
        Write(Words(experience), experience > 0);
    }

    public void SetMaxLevel()
    {
        earned = 0;
        Write(Localization.Loc("ui/ID_HIGHEST_LEVEL"), isShown: true);
    }

    /// <summary>
    /// Whole division cuts off the rest: 999 stays "999", 1999 becomes "1k" and 2500000 becomes
    /// "2kk".
    /// </summary>
    public static string GetExperienceString(int experience) =>
        experience switch
        {
            < Thousand => experience.ToString(CultureInfo.InvariantCulture),
            < Million => (experience / Thousand).ToString(CultureInfo.InvariantCulture) + "k",
            _ => (experience / Million).ToString(CultureInfo.InvariantCulture) + "kk",
        };

    public Transform GetIcon() => icon.transform;

    public Transform GetExperienceLabel() => experienceLabel.transform;

    /// <summary>The label springs up and counts to what the hero has learned.</summary>
    public void PlayExperienceEffect(float seconds)
    {
        float share = 0;
        world.tweens.To(() => share, Show, 1, seconds).Ease(Easing.OutCubic).For(this);

        void Show(float value)
        {
            share = value;
            // The added arc is zero at both ends: halfway the scale is 0.5 + 0.35 = 0.85, near
            // 0.86 it peaks at about 1.03, and it ends at exactly 1.
            experienceLabel.transform.localScale = new(value + Swell * 4 * value * (1 - value));
            // Rounding up makes the count start at 1 rather than 0 and still end on the exact
            // number.
            if (earned > 0)
                experienceLabel.text = Words((int)MathF.Ceiling(earned * value));
        }
    }

    /// <summary>Shows the whole label at once.</summary>
    public void FinishExperienceEffect()
    {
        world.tweens.Kill(this, complete: true);
        // Needed for a label whose effect never began, since no tween has raised it from zero.
        experienceLabel.transform.localScale = Vector3.One;
    }

    private static string Words(int experience) =>
        Localization.Loc("ui/ID_EXPERIENCE_WON").Replace("{0}", GetExperienceString(experience), StringComparison.Ordinal);

    /// <summary>
    /// An inactive label, as for zero experience, is passed over by the pop-up's effects and common
    /// size.
    /// </summary>
    private void Write(string text, bool isShown)
    {
        experienceLabel.style = HudStyles.Experience;
        experienceLabel.leastShare = Label.LeastShare;
        experienceLabel.text = text;
        experienceLabel.transform.localScale = Vector3.Zero;
        experienceLabel.sceneObject.active = isShown;
    }
}
