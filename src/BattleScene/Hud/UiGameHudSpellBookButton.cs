/*
 * Shows the spell book's button and keeps its glow and greyness in step with the state of the
 * book. Created hides the button until EnableButton is called; after that, UpdateSpellBookButton
 * has to be called whenever the state may have changed, as nothing here watches the book. A press
 * travels from the inner button through OnSpellBookTap to SpellBookTap, where the HUD listens.
 */
namespace Viruzurive.BattleScene.Hud;

/// <summary>The way to the team's spell book. It glows while the book can cast, and is grey once it has.</summary>
public sealed class UiGameHudSpellBookButton : HudPart
{
    private const float FadeSeconds = .5f;

    /// <summary>Raised when the player presses the button.</summary>
    public event Action? SpellBookTap;

    public required Button spellBook { get; init; }
    public required SceneObject spellBookParticle { get; init; }
    public required BookSparks spellBookParticleSystem { get; init; }
    public required Image spellBookImage { get; init; }

    /// <summary>How many sparks rise from the book when it glows.</summary>
    public float defaultRateOverTimeMultiplier { get; private set; }

    /// <summary>
    /// The glow doesn't follow at once; the next UpdateSpellBookButton takes the new value into
    /// account.
    /// </summary>
    public void SetInteractable(bool interactable) => spellBook.interactable = interactable;

    /// <summary>
    /// Without a book the glow stays as it is, but the greyness is still refreshed from the team's
    /// own book.
    /// </summary>
    public void UpdateSpellBookButton(IBattleSpellBook? book)
    {
        if (book is not null)
        {
            bool usable = spellBook.interactable && spellBook.sceneObject.active && book.CanUseAnySpell();
            // A glow that is wanted and already active is left alone, because EnableParticles
            // would start its rate from 0 again.
            if (spellBookParticle.active != usable)
                EnableParticles(usable);
        }
        SetGrayEffect(scene.match.team1.spellBook is { usedSpells.Count: > 0 });
    }

    /// <summary>Shows the button and allows the book in this battle.</summary>
    public void EnableButton()
    {
        Show(true);
        if (scene.match.team1.spellBook is { } gathered)
            gathered.isEnabled = true;
    }

    public void EnableParticles(bool show)
    {
        world.tweens.Kill(spellBookParticleSystem);
        // Active for the fade-out too, so that the sparks can thin out; the object is switched off
        // only when the rate has reached 0.
        spellBookParticle.active = true;
        if (show)
            spellBookParticleSystem.rate = 0;
        world
            .tweens.To(
                () => spellBookParticleSystem.rate,
                value => spellBookParticleSystem.rate = value,
                show ? defaultRateOverTimeMultiplier : 0,
                FadeSeconds
            )
            .For(spellBookParticleSystem)
            .Then(() => spellBookParticle.active = show);
    }

    public void SetGrayEffect(bool enable) =>
        world
            .tweens.To(() => spellBookImage.effectAmount, value => spellBookImage.effectAmount = value, enable ? 1 : 0, FadeSeconds)
            .For(this);

    public void OnSpellBookTap() => SpellBookTap?.Invoke();

    protected override void Created()
    {
        // Has to be read before the first fade, which would leave a changed rate to be taken for
        // the full one.
        defaultRateOverTimeMultiplier = spellBookParticleSystem.rate;
        Show(false);
        spellBookParticle.active = false;
        spellBook.clicked += OnSpellBookTap;
    }

    private void Show(bool shown) => spellBook.transform.parent!.sceneObject.active = spellBook.sceneObject.active = shown;
}
