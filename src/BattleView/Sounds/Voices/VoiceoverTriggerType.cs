namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>When heroes say something.</summary>
public enum VoiceoverTriggerType
{
    SpellCasted = 0,
    EnemyKilled = 1,
    DamageReceived = 2,
    TapHero = 3,
}
