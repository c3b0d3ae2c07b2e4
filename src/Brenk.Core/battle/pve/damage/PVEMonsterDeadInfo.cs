namespace Brenk;

/// <summary>Which skill has killed whom.</summary>
public sealed record PVEMonsterDeadInfo(int skillId, int monsterConfigId);
