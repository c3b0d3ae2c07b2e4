/*
 * Tells GridGroup whether its Count fixes columns, rows or neither.
 */
namespace Motor;

public enum GridLimit
{
    None,
    Columns,
    Rows
}
