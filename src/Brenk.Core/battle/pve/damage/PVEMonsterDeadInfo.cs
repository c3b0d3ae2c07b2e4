namespace Brenk;

/// <summary>Which skill has killed whom.</summary>
[Lua]
public sealed record PVEMonsterDeadInfo(int skillId, int monsterConfigId);
