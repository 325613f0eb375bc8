namespace Viruzurive.BattleView.Sounds.Voices;

/// <summary>The moments at which heroes may say something.</summary>
public enum VoiceoverTriggerType
{
    SpellCasted = 0,
    EnemyKilled = 1,
    DamageReceived = 2,
    TapHero = 3,
}
